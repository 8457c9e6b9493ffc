using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match;

/// <summary>Makes the bodies of batsmen before they come in, so that nobody is missing when his scene begins.</summary>
sealed class DressingAhead : Component
{
    // The openers and the next batsman. Later, one at a time is enough.
    const int FirstBatsmen = 3;

    (string Team, int Wickets) foreseen = ("", 0);
    double curtainClosedAt;
    bool isTidy;

    BattingController Batting => field ??= Require<BattingController>();
    ScoreController Scorer => field ??= Require<ScoreController>();
    ICurtain Curtain => field ??= Require<ICurtain>();

    // Both sides may bat first, because the toss isn't decided yet.
    protected override void OnStart()
    {
        var squads = Require<XMLGamePlayers>();
        var (mine, theirs) = (squads.GetMyCurrentTeam(), squads.GetMyOpponentTeam());
        if (mine.players != null && theirs.players != null)
            BodyLoader
                .Of(Host)
                .Foresee(studio => [.. MatchCast.AtFirstBall(studio, mine, theirs), .. MatchCast.AtFirstBall(studio, theirs, mine)]);
    }

    protected override void OnFrame()
    {
        if (!Host.HasWindow)
            return; // Without a window, nobody has a body.
        if (Batting.BattingTeam.id != "" && foreseen != (Batting.BattingTeam.id, Scorer.Wickets))
            ForeseeBatsmen(Batting.BattingTeam);
        TidyUpBehindCurtain();
    }

    // Tidies up once each time the curtain closes, but not in its first frames, which have pictures to paint.
    void TidyUpBehindCurtain()
    {
        if (!Curtain.IsClosed)
            (curtainClosedAt, isTidy) = (Time.Wall, false);
        else if (!isTidy && Time.Wall - curtainClosedAt > TransitionTimes.CurtainIn)
        {
            isTidy = true;
            BodyLoader.Of(Host).TidyUp();
        }
    }

    void ForeseeBatsmen(XMLGamePlayers.Team team)
    {
        foreseen = (team.id, Scorer.Wickets);
        var cards = Scorer.GetTeam(team.id).batsmenScore;
        var waiting = team.players.FindAll(player => cards.GetValueOrDefault(player.id) is not ({ isOut: true } or { isPlaying: true }));
        var dresser = BodyLoader.Of(Host);
        dresser.Expect(studio => MatchCast.Batsmen(studio, team, waiting.Take(Scorer.Wickets == 0 ? FirstBatsmen : 1)));
        // The player may choose any of them next.
        if (Scorer.Wickets > 0 && Require<MatchManager>().IsPlayerTeamBatting())
            dresser.Foresee(studio => MatchCast.Batsmen(studio, team, waiting));
    }
}
