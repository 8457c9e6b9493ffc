using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Match.Headless;

/// <summary>A match at its usual pace, with every scene and replay.</summary>
public sealed class SeenMatch
{
    readonly Host host;
    readonly MatchManager match;
    readonly ScoreController scorer;
    readonly StatsMenu result;
    readonly BallLog log;
    readonly SimulatedPerson? person;
    BallInPlay ball;
    BallTimes times;

    /// <summary>Takes over the match scene, which the host has just entered.</summary>
    public SeenMatch(Host host, Role role, int seed)
    {
        this.host = host;
        match = host.Scenes.Require<MatchManager>();
        scorer = host.Scenes.Require<ScoreController>();
        result = host.Scenes.Require<StatsMenu>();
        log = host.Scenes.Add("ball log").Add<BallLog>();
        host.Scenes.Require<AutoPilot>().PlaysToo = role == Role.Watches;
        person = role == Role.Watches ? null : new(host, Skill.Good, new(), seed);
        ball = match.Engine.InPlay;
    }

    public enum Role
    {
        Bats,
        Bowls,
        Watches,
    }

    /// <summary>
    /// How many seconds of the game he looks at what follows a ball before he skips the rest, as most people do; null if he sees it all.
    /// </summary>
    public double? SkipsAfter { get; init; }

    /// <summary>The times of the ball before the one in play.</summary>
    public BallTimes LastBall { get; private set; }

    public bool IsOver => result.IsOpen;

    /// <summary>The last ball in a word, and the score after it.</summary>
    public string Story
    {
        get
        {
            string word = log.Of(scorer.GetScore().GetBattingTeam().id) is [.., [.., var last]] ? last : "";
            return $"{word}, {scorer.RunsTaken}-{scorer.Wickets} after {scorer.OversVsTotalOvers}";
        }
    }

    /// <summary>Chooses the match that the next match scene plays.</summary>
    public static void Choose(Host host, Role role, int overs, string firstTeam, string secondTeam)
    {
        MatchSetup.Choose(
            host.Preferences,
            playerTeamId: firstTeam,
            opponentTeamId: secondTeam,
            overs: overs,
            matchTime: GameData.TIME_DUSK,
            playerBatsFirst: role != Role.Bowls
        );
        host.Preferences.Switch(GameData.PREFS_TUTORIALS, false);
        host.Preferences.Switch(GameData.PREFS_TUTORIALS_BATTING, true);
        host.Preferences.Switch(GameData.PREFS_TUTORIALS_BOWLING, true);
    }

    /// <summary>Plays one frame. Returns whether a new ball has begun.</summary>
    public bool Step(float seconds)
    {
        if (
            SkipsAfter is { } look
            && times.Skipped == null
            && ball is { IsDecided: true, HasEnded: false }
            && host.Time.Now > ball.ResultTime + look
        )
        {
            times = times with { Skipped = host.Time.Wall };
            host.Ui.Hands.Press(Key.Enter);
        }
        person?.Play(seconds);
        host.Frame(seconds);
        if (ball.WasBowled && times.Released == null)
            times = times with { Released = host.Time.Wall };
        if (match.Engine.InPlay == ball)
            return false;
        LastBall = times with { NextReady = host.Time.Wall };
        times = default;
        ball = match.Engine.InPlay;
        return true;
    }

    /// <summary>When the bowler released a ball, when the rest of it was skipped, and when everybody was ready for the next one.</summary>
    public readonly record struct BallTimes(double? Released, double? Skipped, double NextReady);
}
