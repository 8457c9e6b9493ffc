/*
 * Draws a small oval map of the field with a dot for each fielder and batsman and, at times, the
 * ball. OnStart gathers the people from the scene once, and Draw reads their positions anew each
 * time it runs. Dot turns a place in the world into a place on the map, and the two looks paint
 * the background and the dots. Later dots cover earlier ones, so batsmen lie over fielders and the
 * ball over both.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The field from above: where the fielders stand, the batsmen run and the ball has got to. The field is painted once; only the dots move.</summary>
public sealed class FieldRadar() : Screen(ScreenLayer.Overlay)
{
    // Half of the field, in units of the world, a little beyond the rope.
    const float HalfWide = 610,
        HalfLong = 680;

    /// <summary>
    /// Filled in OnStart only, so anybody added to the scene later has no dot.
    /// </summary>
    readonly List<IFielder> fielders = [];
    readonly List<Component> batsmen = [];
    Ball? ball;

    /// <summary>
    /// Looked up on first use and then kept.
    /// </summary>
    ScorePanel Strip => field ??= Require<ScorePanel>();
    ScoreController Card => field ??= Require<ScoreController>();

    protected override void OnStart()
    {
        ball = Host.Scenes.Find<Ball>();
        foreach (var component in Host.Scenes.Objects.SelectMany(static thing => thing.Components))
        {
            // Two separate tests, so a component that is both gets into both lists.
            if (component is IFielder fielder)
                fielders.Add(fielder);
            if (component is IBatsman)
                batsmen.Add(component);
        }
    }

    protected override void Draw(Ui ui)
    {
        // Also passed to each Show below, so that field and dots share one value; at 0 nothing is
        // drawn.
        float seen = ui.Opened("radar", Strip.IsShown && batsmen.Count + fielders.Count > 0);
        if (seen == 0)
            return;
        var batting = TeamBadge.Of(Host, Card.GetScore().GetBattingTeam().flag);
        var fielding = TeamBadge.Of(Host, Card.GetScore().GetBowlingTeam().flag).Beside(batting);
        var field = HudLayout.Radar(ui);
        ui.Show(new FieldLook(), field, seen);
        foreach (var fielder in fielders)
            Dot(ui, field, fielder.Position, fielding.First, 19, seen);
        foreach (var batsman in batsmen)
            Dot(ui, field, batsman.Object.Position, batting.First, 17, seen);
        // The ball appears only while it is on and its thrower isn't the bowler, and a stopped
        // ball only if it is held.
        if (ball is { Object.IsOn: true, Thrower: not PlayerType.Bowler } && (!ball.IsStopped || ball.IsHolded))
            Dot(ui, field, ball.Position, Tone.Ball, 15, seen);
    }

    // The picture looks the way the delivery is filmed: the striker's end is at the top.
    static void Dot(Ui ui, Box field, Vector3 place, SKColor color, float size, float seen)
    {
        // Scales the oval to a circle of radius 1. A man at X 305, Z -340 gives (0.5, 0.5), a
        // quarter of the map's width right of the centre and a quarter of its height below it.
        // Beyond the edge the direction is kept and the length cut to 1, so X 1220 lands on the
        // rim.
        var spot = new Vector2(place.X / HalfWide, -place.Z / HalfLong);
        if (spot.Length() > 1)
            spot = Vector2.Normalize(spot);
        ui.Show(new DotLook(color), field.Centered(size, size).Moved(spot.X * field.Width / 2, spot.Y * field.Height / 2), seen);
    }

    /// <summary>
    /// Without fields, any two of these are equal.
    /// </summary>
    readonly record struct FieldLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var grass = Brush.Fill(Tone.Night.Fade(0.72f));
            canvas.DrawOval(width / 2, height / 2, width / 2, height / 2, grass);
            using var rope = Brush.Stroke(Tone.Chalk.Fade(0.85f), 3);
            canvas.DrawOval(width / 2, height / 2, width / 2 - 9, height / 2 - 9, rope);
            using var dashes = SKPathEffect.CreateDash([6, 6], 0);
            using var ring = Brush.Stroke(Tone.Chalk.Fade(0.4f), 2);
            ring.PathEffect = dashes;
            canvas.DrawOval(width / 2, height / 2, width * 0.25f, height * 0.28f, ring);
            canvas.Box(width / 2 - 5, height / 2 - 22, 10, 44, new SKColor(0xD9, 0xC6, 0x95));
        }
    }

    /// <summary>
    /// Two dots of the same colour are equal, whoever they stand for.
    /// </summary>
    readonly record struct DotLook(SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The rim is a full disc, and the smaller face on top leaves 3 units of it visible: at
            // width 19 the radii are 9.5 and 6.5.
            using var rim = Brush.Fill(Tone.Chalk);
            canvas.DrawCircle(width / 2, height / 2, width / 2, rim);
            using var face = Brush.Fill(Color);
            canvas.DrawCircle(width / 2, height / 2, width / 2 - 3, face);
        }
    }
}
