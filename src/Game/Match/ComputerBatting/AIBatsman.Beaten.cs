using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.ComputerBatting;

// When the ball is too good for him: he keeps it out, lets it go, misses it, or is out.
public sealed partial class AIBatsman
{
    // A blocked or edged ball goes back past the bat.
    const float DEFENCE_SHOT_START_ANGLE = 0.1f,
        DEFENCE_SHOT_END_ANGLE = 12.5f;

    // From the striker: an edge carries to those who stand between these distances, a mishit to the ring behind them.
    const float SlipsFrom = 120,
        RingFrom = 195;

    // The angle of first slip, and the degrees from each slip to the next.
    const float FirstSlip = 350,
        BetweenSlips = 12;

    // Of the balls that he doesn't score off while he bats steadily: so many are pushed to a fielder, and of the others so many left
    // where he can. Of those that beat him, so many go close enough for an appeal.
    const float Pushed = 1 / 3f,
        Left = 0.45f,
        Appealed = 0.15f;

    static readonly Vector3 MidStumpPosition = new(0, 5.5f, Creases.Bowling);

    static readonly float[] allRound = [.. Enumerable.Range(0, 72).Select(static step => 5f * step)];

    bool IsNickBall => stumps.IsNickBall(delivery.Target, batsman.IsLeftHand);

    /// <summary>No run: the harder he tries, the less he blocks and leaves. What is too wide to block he leaves.</summary>
    Choice? KeepOut(float effort)
    {
        if (IsChance(float.Lerp(Pushed, 1, effort)) && CanPlay0() is { } push)
            return push;
        bool leaves = delivery.Line == Delivery.Lines.Wide || delivery.IsOutsideOff && IsChance(Left * (1 - effort));
        return leaves ? null : Defend(Result.Defense_Level_1);
    }

    /// <summary>He swings at it, or feels for it, and the keeper has it.</summary>
    Choice? PlayAndMiss(float effort)
    {
        if (IsNickBall && IsChance(Appealed))
            return Defend(Result.Close);
        return Swing(IsChance(effort) ? ShotType.Loft : ShotType.Stroke, Result.Unconnected);
    }

    Choice? DefendNick() => Defend(Result.Nick);

    /// <summary>Bowled, played on, or caught.</summary>
    Choice? GetOut()
    {
        if (stumps.IsStumpBall(delivery.Target, MidStumpPosition) && Utility.Random(0, 100) < skill.BowledOf100)
            return Swing(ShotType.Stroke, delivery.Line == Delivery.Lines.Stumps ? Result.Unconnected : Result.InsideEdgeBowled);
        var result = Utility.AnyOf(skill.outResults);
        if (result != Result.Nick)
            return Mishit(result);
        return Edge() ?? Mishit(Result.Infield_catch_1);
    }

    /// <summary>To a slip where there is one, else to the keeper where the rules allow it.</summary>
    Choice? Edge()
    {
        if (!delivery.IsOutsideOff || delivery.Length == BallLength.Yorker)
            return null;
        var slips = InFielders(SlipsFrom, RingFrom)
            .Select(static angle => Result.Slip_1 + (int)MathF.Round((FirstSlip - angle) / BetweenSlips))
            .Where(static slip => slip is >= Result.Slip_1 and <= Result.Slip_5)
            .ToList();
        if (slips.Count > 0)
            return Defend(Utility.AnyOf(slips));
        return plan.CanBeCaughtBehind ? DefendNick() : null;
    }

    /// <summary>Up to a man in the deep or in the ring. Where the field has nobody for the catch, it may fall safe.</summary>
    Choice? Mishit(Result result)
    {
        var men =
            result == Result.Outfield_catch_1 ? Angles(FieldType.OutField) : InFielders(RingFrom, float.MaxValue).Select(delivery.Mirrored);
        return Shot(AnyPlayable(men, ShotType.Loft), ShotType.Loft, result) ?? Swing(ShotType.Loft, result);
    }

    /// <summary>The angles of the men inside the ring who stand so far away, for a right-hander.</summary>
    IEnumerable<float> InFielders(float nearest, float farthest) =>
        (Field?.InFieldLocations ?? [])
            .Select(place => place - batting.StrikerPlace.Position)
            .Where(way => way.Length() >= nearest && way.Length() < farthest)
            .Select(Turn.YawOf);

    /// <summary>Any shot that suits the ball, wherever the fielders are.</summary>
    Choice? Swing(ShotType type, Result result) => Shot(AnyPlayable(allRound, type), type, result);

    /// <summary>With a straight bat, along the ground: the first of the table's two shots.</summary>
    Choice? Defend(Result result)
    {
        float angle = Utility.Random(DEFENCE_SHOT_START_ANGLE, DEFENCE_SHOT_END_ANGLE);
        if (batting.Book.GetShotsForAngles(delivery.Length, angle) is { } kinds)
            return new(angle, kinds[..1], result);
        Host.Log.Warn("Error: Suitable playtypes is null");
        return null;
    }
}
