using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match;

/// <summary>Has people dressed before they come on, so that nobody is missing when his scene begins.</summary>
sealed class DressingAhead : Component
{
    // The openers and the man after them; later only the next man.
    const int AtTheStart = 3;

    (string Team, int Wickets) foreseen = ("", 0);
    double curtainFell;
    bool isTidy;

    BattingController Batting => field ??= Require<BattingController>();
    ScoreController Scorer => field ??= Require<ScoreController>();
    ICurtain Curtain => field ??= Require<ICurtain>();

    // The toss may go either way, and the sides change over in any case.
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
            return; // nobody is dressed, and nothing is left over
        if (Batting.BattingTeam.id != "" && foreseen != (Batting.BattingTeam.id, Scorer.Wickets))
            ForeseeBatsmen(Batting.BattingTeam);
        TidyUpBehindCurtain();
    }

    // Once for each time that it falls, and not in its first frames, which paint what stands on it.
    void TidyUpBehindCurtain()
    {
        if (!Curtain.IsClosed)
            (curtainFell, isTidy) = (Time.Wall, false);
        else if (!isTidy && Time.Wall - curtainFell > TransitionTimes.CurtainIn)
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
        dresser.Expect(studio => MatchCast.Batsmen(studio, team, waiting.Take(Scorer.Wickets == 0 ? AtTheStart : 1)));
        // The player may send in any of them.
        if (Scorer.Wickets > 0 && Require<MatchManager>().IsPlayerTeamBatting())
            dresser.Foresee(studio => MatchCast.Batsmen(studio, team, waiting));
    }
}
