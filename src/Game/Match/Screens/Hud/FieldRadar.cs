using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>
/// The map in the corner. It shows the field before a shot, and after it a magnified pitch. While the batsmen run, a picture of them takes
/// its place.
/// </summary>
sealed class FieldRadar() : Screen(ScreenLayer.Overlay)
{
    // The map reaches this far from the middle, a little beyond the rope.
    const float HalfWide = 610;
    const float HalfLong = 680;

    // On the runners' map the pitch is this many times larger, and the field around it is compressed.
    const float PitchZoom = 3.2f;

    // Where the enlarged part ends, as a share of the way to the rope.
    const float PitchEnd = 0.17f;

    const float FielderDot = 15;
    const float RunnerDot = 21;

    static readonly SKColor clay = new(0xD9, 0xC6, 0x95);
    static readonly SKColor grass = new(0x2C, 0x6E, 0x38);
    static readonly SKColor sand = new(0xB8, 0x8A, 0x4E);

    readonly List<IFielder> fielders = [];
    readonly List<Component> batsmen = [];
    RunnersPicture runners = null!;
    SKColor ground;
    bool hasRunEnded;
    HitFan? hitFan;
    Ball? ball;

    ScorePanel Strip => field ??= Require<ScorePanel>();
    ScoreController Card => field ??= Require<ScoreController>();
    ICameraManager Cameras => field ??= Require<ICameraManager>();

    protected override void OnStart()
    {
        runners = new(Host);
        Host.View.Insets.Add(runners.Inset);
        ground = ChosenGround.IsBeach(Host.Preferences) ? sand : grass;
        hitFan = new HitFan(Host);
        ball = Host.Scenes.Find<Ball>();
        foreach (var component in Host.Scenes.Objects.SelectMany(static thing => thing.Components))
        {
            if (component is IFielder fielder)
                fielders.Add(fielder);
            if (component is IBatsman)
                batsmen.Add(component);
        }
    }

    protected override void OnDestroy() => Host.View.Insets.Remove(runners.Inset);

    protected override void Draw(Ui ui)
    {
        runners.Inset.Visible = false;
        var radar = Strip.IsShown && batsmen.Count + fielders.Count > 0 ? Cameras.Radar : Radar.None;
        if (radar == Radar.None)
            return;
        var batting = TeamBadge.Of(Host, Card.GetScore().GetBattingTeam().flag);
        var fielding = TeamBadge.Of(Host, Card.GetScore().GetBowlingTeam().flag).Beside(batting);
        // After the run, or once a fielder has the ball, the map has told all, and would only hide people.
        hasRunEnded = radar == Radar.Runners && (hasRunEnded || runners.IsWanted || ball is { IsHolded: true });
        // No fading, because the map belongs to its camera's picture and changes with it.
        if (radar == Radar.Fielders)
            ShowFielders(ui, batting, fielding);
        else if (runners.IsWanted)
            runners.Show(ui);
        else if (!hasRunEnded)
            ShowRunners(ui, batting, fielding);
    }

    // The striker's end is at the top, unless the delivery is filmed from there.
    void ShowFielders(Ui ui, TeamBadge batting, TeamBadge fielding)
    {
        float scale = Cameras.ReversesSwipes ? -1 : 1;
        ui.Show(new FieldLook(ground), ScoreCorners.Map(ui));
        hitFan?.ShowNext(ui, ScoreCorners.Map(ui));
        foreach (var fielder in fielders)
            Dot(ui, Spot(fielder.Position) * scale, fielding.First, FielderDot);
        foreach (var batsman in batsmen)
            Dot(ui, Spot(batsman.Object.Position) * scale, batting.First, FielderDot);
    }

    // With ball and fielders, because the distance between them decides whether a run is safe.
    void ShowRunners(Ui ui, TeamBadge batting, TeamBadge fielding)
    {
        ui.Show(new PitchLook(ground), ScoreCorners.Map(ui));
        hitFan?.ShowLast(ui, ScoreCorners.Map(ui));
        foreach (var fielder in fielders)
            if (Spot(fielder.Position).Length() > PitchEnd)
                Dot(ui, Magnified(Spot(fielder.Position)), fielding.First, FielderDot);
        foreach (var batsman in batsmen)
            Dot(ui, Magnified(Spot(batsman.Object.Position)), batting.First, RunnerDot);
        if (ball is { Object.IsOn: true } && (!ball.IsStopped || ball.IsHolded))
            Dot(ui, Magnified(Spot(ball.Position)), Tone.Ball, FielderDot);
    }

    /// <summary>The place on the map, from its middle. The rope is at 1.</summary>
    static Vector2 Spot(Vector3 place) => new(place.X / HalfWide, -place.Z / HalfLong);

    static Vector2 Magnified(Vector2 spot)
    {
        float away = spot.Length();
        if (away <= PitchEnd)
            return spot * PitchZoom;
        float beyond = MathF.Min((away - PitchEnd) / (1 - PitchEnd), 1);
        return spot / away * float.Lerp(PitchEnd * PitchZoom, 1, beyond);
    }

    static void Dot(Ui ui, Vector2 spot, SKColor color, float size)
    {
        var field = ScoreCorners.Map(ui);
        if (spot.Length() > 1)
            spot = Vector2.Normalize(spot);
        ui.Show(new DotLook(color), field.Centered(size, size).Moved(spot.X * field.Width / 2, spot.Y * field.Height / 2));
    }

    static void PaintDial(SKCanvas canvas, float width, float height, SKColor ground)
    {
        const float frame = 7;
        const int bands = 9;
        using var edge = Brush.Fill(Tone.Night);
        canvas.DrawOval(width / 2, height / 2, width / 2, height / 2, edge);
        using var field = new SKPathBuilder();
        field.AddOval(new SKRect(frame, frame, width - frame, height - frame));
        using var oval = field.Detach();
        canvas.Save();
        canvas.ClipPath(oval, antialias: true);
        for (int i = 0; i < bands; i++)
            canvas.Box(0, i * height / bands, width, height / bands + 1, i % 2 == 0 ? ground : ground.Darker(0.16f));
        canvas.Restore();
        using var rope = Brush.Stroke(Tone.Chalk, 2.5f);
        canvas.DrawPath(oval, rope);
    }

    readonly record struct PitchLook(SKColor Ground) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float halfLength = 112;
            const float halfWidth = 17;
            float unit = PitchZoom * height / (2 * HalfLong);
            PaintDial(canvas, width, height, Ground);
            canvas.Box(width / 2 - halfWidth * unit, height / 2 - halfLength * unit, 2 * halfWidth * unit, 2 * halfLength * unit, clay, 3);
            for (int end = -1; end <= 1; end += 2)
                canvas.Box(width / 2 - 26, height / 2 + end * Creases.Popping * unit - 1.5f, 52, 3, Tone.Chalk);
        }
    }

    readonly record struct FieldLook(SKColor Ground) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            PaintDial(canvas, width, height, Ground);
            using var dashes = SKPathEffect.CreateDash([6, 6], 0);
            using var ring = Brush.Stroke(Tone.Chalk.Fade(0.4f), 2);
            ring.PathEffect = dashes;
            canvas.DrawOval(width / 2, height / 2, width * 0.25f, height * 0.28f, ring);
            canvas.Box(width / 2 - 4, height / 2 - 17, 8, 34, clay);
        }
    }

    readonly record struct DotLook(SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var rim = Brush.Fill(Tone.Chalk);
            canvas.DrawCircle(width / 2, height / 2, width / 2, rim);
            using var face = Brush.Fill(Color);
            canvas.DrawCircle(width / 2, height / 2, width / 2 - 2, face);
        }
    }
}
