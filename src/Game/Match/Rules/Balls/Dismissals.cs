using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A dismissal is shown first, and entered on the scorecard when the batsman walks off.</summary>
sealed class Dismissals(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>The scorecard with a wicket that everybody has seen fall, even before it is entered.</summary>
    public Score SeenCard
    {
        get
        {
            var card = Scorer.GetScore();
            if (InPlay is not { IsDecided: true, PendingWicket: var (batsmanId, how) })
                return card;
            int voidRuns = Engine.RunRules.RunsVoidedBy(how);
            return card.After(new(batsmanId, how, InPlay.FieldersInvolved, voidRuns, InPlay.RunsRunAs));
        }
    }

    public void WalkOff(Action then)
    {
        ApplyPendingWicket();
        if (InPlay.IsSkipped)
            Host.Scenes.Find<CutSceneRunner>()?.SkipAhead();
        if (InPlay.Dismissed is { } card)
            CutScenes.BatsmanExit.StartBatsmenExitScene(Batting.BattingTeam.flag, card, then);
        else
            then();
    }

    /// <summary>The player calls his batsman back. The ball doesn't count, and will be bowled again.</summary>
    public void Revive()
    {
        InPlay.PendingWicket = null;
        if (!InPlay.IsExtraCounted) // Else it was taken off the count as a wide or a no-ball.
            Scorer.AddBalls(-1);
        Engine.RunRules.TakeBackRuns(InPlay.RunsSinceOverThrow);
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
