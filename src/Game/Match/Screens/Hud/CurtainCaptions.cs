using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Tells the curtain who plays, who has hit the boundary, or who is out and how.</summary>
sealed class CurtainCaptions : Component, ICurtainCaptions
{
    public IReadOnlyList<Postcard> Pictures => field ??= [.. PicturesOf(Squads.GetMyCurrentTeam(), Squads.GetMyOpponentTeam())];

    BattingController Batting => field ??= Require<BattingController>();
    BowlingController Bowling => field ??= Require<BowlingController>();
    XMLGamePlayers Squads => field ??= Require<XMLGamePlayers>();
    MatchEngine Engine => field ??= Require<MatchManager>().Engine;

    public CurtainCaption CaptionFor(Curtain.EventType eventType)
    {
        var (ball, batting) = (Engine.InPlay, Engine.Participants.Batting);
        var team = TeamBadge.Of(Host, batting.BattingTeam.flag);
        int striker = batting.GetStriker().Id;
        if (eventType == Curtain.EventType.Wicket && ball.PendingWicket is var (batsmanId, how))
        {
            // Runs that the dismissal voids stay on his card until he walks off.
            int voidRuns = batsmanId == striker && ball.RunsRunAs == RunType.Secured ? Engine.RunRules.RunsVoidedBy(how) : 0;
            var dismissed = Engine.Scorer.GetBatsmanScore(batsmanId);
            string why = batsmanId == striker ? ShotAdvice.OfWicket(Batting.GetStriker(), Bowling.Planner.BallLength, how) : "";
            bool isBroken = how is WicketType.Bowled or WicketType.RunOut;
            string line = $"{Initials.Of(dismissed.name)}  {WordsFor(how)}";
            return new(team, line, $"{dismissed.runs - voidRuns} ({dismissed.balls})", why, isBroken);
        }
        if (!ball.WasHit)
            return new(team, batting.BattingTeam.name, $"{Engine.Scorer.RunsTaken}-{Engine.Scorer.Wickets}");
        var card = Engine.Scorer.GetBatsmanScore(striker);
        return new(team, card.name, $"{card.runs} ({card.balls})");
    }

    // Asked for early, so that they are loaded when the curtain needs them.
    protected override void OnStart() => _ = Pictures;

    // If neither team has a picture, TeamPicture gives one of the ground.
    IEnumerable<Postcard> PicturesOf(params XMLGamePlayers.Team[] teams) =>
        teams.Where(team => TeamPicture.Exists(Host, team)).DefaultIfEmpty(teams[0]).Select(team => TeamPicture.Of(Host, team));

    static string WordsFor(WicketType how) =>
        how switch
        {
            WicketType.Bowled => "bowled",
            WicketType.Caught => "caught",
            WicketType.RunOut => "run out",
            _ => "lbw",
        };
}
