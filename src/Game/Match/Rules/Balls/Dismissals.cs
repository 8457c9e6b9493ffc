using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A dismissal is held back while it is shown, and entered on the scorecard when the batsman walks off.</summary>
sealed class Dismissals(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>A wicket that everybody has seen fall and that isn't on the card yet: who is out and how, and the runs that it voids.</summary>
    public (int BatsmanId, string How, int VoidRuns)? Fallen =>
        InPlay is { IsDecided: true, PendingWicket: var (batsmanId, how) }
            ? (batsmanId, HowOut.InWords(Scorer.GetScore(), InPlay.FieldersInvolved, how), Engine.RunRules.RunsVoidedBy(how))
            : null;

    /// <summary>A bowler's card as it will be once the wicket that has fallen is on it.</summary>
    public Score.BowlersInfo Foresee(Score.BowlersInfo card)
    {
        if (InPlay is not { IsDecided: true, PendingWicket: var (_, how) } || card != Scorer.GetBowlerInfo(Scorer.BowlerId))
            return card;
        int voidRuns = InPlay.RunsRunAs == RunType.Secured ? Engine.RunRules.RunsVoidedBy(how) : 0;
        return card.With(runs: -voidRuns, wickets: how == WicketType.RunOut ? 0 : 1);
    }

    /// <summary>The dismissed batsman leaves the field.</summary>
    public void WalkOff(Action then)
    {
        ApplyPendingWicket();
        if (InPlay.IsSeenEnough)
            Host.Scenes.Find<CutSceneRunner>()?.SkipAhead();
        if (InPlay.Dismissed is { } card)
            CutScenes.BatsmanExit.StartBatsmenExitScene(Batting.BattingTeam.flag, card, then);
        else
            then();
    }

    /// <summary>The player has called his batsman back: the ball doesn't count, and will be bowled again.</summary>
    public void Revive()
    {
        InPlay.PendingWicket = null;
        if (!InPlay.IsExtraCounted)
            Scorer.AddBalls(-1);
        Engine.RunRules.TakeBackRuns(InPlay.RunsRun);
        Batting.RestoreBatsmen();
        Curtain.Close();
    }

    public void ApplyPendingWicket()
    {
        if (InPlay.PendingWicket is not var (batsmanId, how))
            return;
        InPlay.PendingWicket = null;
        InPlay.Dismissed = Wicket(batsmanId, how);
    }

    BatsmanScore Wicket(int batsmanId, WicketType wicketType)
    {
        if (wicketType == WicketType.RunOut)
            Commentary.Play(Comment.RunOut);
        Engine.RunRules.TakeBackRuns(Engine.RunRules.RunsVoidedBy(wicketType));
        InPlay.Enter(State.Out);
        Fielding.WicketCelebrate();
        Confidence.Wicket();
        Fielding.StopFielding();
        var card = Scorer.BatsmanOut(batsmanId, InPlay.FieldersInvolved, wicketType);
        if (wicketType is WicketType.Bowled or WicketType.LBW)
            Batting.VoidRuns();
        Batting.Wicket(batsmanId);
        return card;
    }
}
