using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.BallPlay.Shots;

// What keeps a side from hitting sixes all day.
public sealed partial class StrikeController
{
    const int MAX_ULTRAEDGE_USECOUNT = 3;

    // Pushes and slogs that a good ball can take the edge of.
    static readonly HashSet<string> edgyShots =
    [
        "s_bf_defense_1",
        "s_ff_defence_1_v2",
        "s_mid_wicket_push_1",
        "s_slip_edge_1",
        "l_on_side_slog_1",
        "l_hook_shot_1_v2",
        "l_lofted_Straight_drive_rc_1",
    ];

    int edges;
    (int From, int To) tooFast;

    void ReadLimits()
    {
        string level = GameData.DIFFICULTY_NAMES[Math.Clamp(Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, 1), 1, 3) - 1];
        string[] limits = Page.Lines(Host, "batsman").First(words => words[0] == $"too_fast_{level.ToLowerInvariant()}");
        tooFast = (int.Parse(limits[1]), int.Parse(limits[2]));
    }

    bool IsTooFast() => (score?.CurrentRunRate ?? 0) > Utility.Random(tooFast.From, tooFast.To);

    /// <summary>A ball outside the off stump takes the edge of a push, a few times in a match. On the beach it never does.</summary>
    bool IsForcedEdge(Ball ball, BallLength ballLength, string animationName)
    {
        if (match == null || match.IsMultiplayerMode() || match.IsBeachMode() || match.PlayerTeam != Team.Batting)
            return false;
        if (edges >= MAX_ULTRAEDGE_USECOUNT || ballLength < BallLength.Full || !edgyShots.Contains(animationName))
            return false;
        var striker = batting.GetBatsman(StumpLocation.Upper);
        float stance = striker.Object.Position.X,
            line = ball.Position.X;
        bool isEdge = striker.IsLeftHand
            ? stance is >= 0.5f and <= 4.5f && line is > 2.5f and < 6
            : stance is >= -4.5f and <= 1 && line is > -6 and < -1.5f;
        if (isEdge)
            edges++;
        return isEdge;
    }
}
