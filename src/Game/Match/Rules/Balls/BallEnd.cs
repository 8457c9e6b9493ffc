using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Enters a ball that is over, and clears the field for the next one.</summary>
sealed class BallEnd(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Enters the ball on the scorecard and saves the match. Returns whether skipped overs were simulated as well.</summary>
    public bool Settle()
    {
        InPlay.End();
        Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Scorer.ResetBoundaryCounter();
        Engine.View.SetMatchLighting(false);
        SettleStrike();
        bool isSimulated = Engine.SkippedOvers.PlayQueued();
        CloseCompletedOver();
        Engine.Saving.SaveMatch(); // Before any celebration: the player may leave during it.
        return isSimulated;
    }

    public void Reset()
    {
        Participants.Ball.Enable(false);
        TellAll(static listener => listener.Reset());
        Stumps.Rebuild();
        if (Scorer.BallsCompletePerOver == Score.BALLS_PER_OVER - 1)
            Screens.PrepareAdvert();
        Engine.View.EnableGameUI(false);
    }

    /// <summary>Enters who faces the next ball, as <see cref="BallPlay.Batting.StrikeRotation"/> decides it.</summary>
    public void SettleStrike()
    {
        if (InPlay.Dismissed == null)
            Batting.GiveUpRun();
        int next = Batting.GetNextStriker().Id;
        if (next != Scorer.NonStrikerId)
            return;
        Scorer.SetNonStriker(Scorer.StrikerId);
        Scorer.SetStriker(next);
    }

    public void CloseCompletedOver()
    {
        if (Engine.IsOverComplete)
            Scorer.OverComplete();
    }

    public void PauseBetweenOvers()
    {
        Engine.View.SetMatchLighting(false);
        if (Mode.HasAdvertsBetweenOvers)
            Screens.ShowAdvert();
    }

    /// <summary>The batsmen change ends first, because the next bowler may be chosen at once.</summary>
    public void NextOver()
    {
        Batting.OverComplete();
        Bowling.OverComplete();
    }

    public void BatsmanReachedRuns(BatsmanScore card, Action then)
    {
        const int mostFifties = 20;
        int fifties = card.runs / Milestones.HALF_CENTURY;
        var century = fifties % 2 == 0 ? BatsmanShowOffCutScene.Century.Full : BatsmanShowOffCutScene.Century.Half;
        Commentary.Queue(Comment.Batsman50 + Math.Min(fifties, mostFifties) - 1);
        CutScenes.BatsmanShowOff.StartBatsmanShowOffScene(century, Batting.BattingTeam.flag, card, then);
    }
}
