/*
 * Goods bought during a match change the engine's state first, and the saved match is then amended
 * from that state within the same transaction. On resuming, the skipped overs and the pair's gear
 * and batting skill are read back from the saved match. Write and TakeUp(Format) are counterparts,
 * so a value added to one needs its place in the other.
 */
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.Saving.MatchStateSaver.MatchState;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>What the player buys for this match. Goods and price are saved together at once, even while a ball is in play.</summary>
sealed class Purchases(MatchEngine engine) : EnginePart(engine)
{
    IEnumerable<IBatsman> Pair => [Batting.GetStriker(), Batting.GetNonStriker()];

    /// <summary>
    /// Runs the same steps as free goods, so a purchase also ends with the saved match amended.
    /// </summary>
    public void Buy(int coins, Action goods) => Settle(() => Transaction.Buy(coins, goods));

    /// <summary>For goods that cost no coins.</summary>
    public void Settle(Action goods) =>
        Transaction.Run(() =>
        {
            // The goods must come first, because Write reads the engine and the batsmen as they
            // are when it runs.
            goods();
            Engine.Saving.Amend(Write);
        });

    public void Write(Format saved)
    {
        // Zero stands for nothing queued, and TakeUp queues nothing for it.
        saved.skipped_overs = Engine.SkippedOvers.Queued ?? 0;
        // A batsman with id 0 gets no record, so the list may hold fewer than two.
        saved.batsmen = [.. Pair.Where(static batsman => batsman.Id != 0).Select(Record)];
    }

    /// <summary>Gives the pair at the crease what a saved match says they have.</summary>
    public void TakeUp(Format saved)
    {
        // Only these two values are queued again; zero or any other number is passed over.
        if (saved.skipped_overs is AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY or AutoScoreHelper.FIVEOVERS_AUTOPLAY)
            Engine.SkippedOvers.QueueAutoScore(true, saved.skipped_overs);
        // Records are matched by id, not by place, so it doesn't matter who is on strike. A
        // batsman without a record keeps what he has.
        foreach (var batsman in Pair)
            if (saved.batsmen?.Find(record => record?.id == batsman.Id) is { } record)
                TakeUp(batsman, record);
    }

    static Format.Batsman Record(IBatsman batsman) =>
        new()
        {
            id = batsman.Id,
            headgear = (int)batsman.Gear.Headgear,
            bat = batsman.Gear.BatId,
            bat_stickers = batsman.Gear.Stickers,
            confidence = batsman.GetProfile().battingSkill,
        };

    /// <summary>
    /// A record is taken whole or not at all: with a confidence of 101, even a good bat is refused.
    /// Bats count from 1, while stickers may also be 0.
    /// </summary>
    static void TakeUp(IBatsman batsman, Format.Batsman record)
    {
        int bats = BatsmanGear.BAT_POWER.Count;
        bool isSound = Enum.IsDefined((Headgear)record.headgear) && record.bat > 0 && record.bat <= bats;
        if (!isSound || record.bat_stickers < 0 || record.bat_stickers > bats || record.confidence is not (>= 0 and <= 100))
            return;
        batsman.Gear = new((Headgear)record.headgear, record.bat, record.bat_stickers);
        batsman.UpdateProfile(batsman.GetProfile() with { battingSkill = record.confidence });
    }
}
