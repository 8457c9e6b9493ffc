using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The look of the ball on this object: the spinning ball itself, and the trail behind it.</summary>
sealed class BallLook : Component
{
    // Degrees a second for each unit a second.
    const float SpinOfSpeed = 2.2f;

    // The least part of the picture's height that the ball takes, and how much it may grow for that in somebody's hand:
    // a little, or it would swallow his fingers.
    const float LeastSeen = 0.021f;
    const float MostEnlargedAtRest = 1.15f;

    // Hit or thrown, it is followed through a long lens, and has to be found at once.
    const float LeastSeenInField = 0.042f;

    // In flight it never takes more of it than this.
    const float MostSeen = 0.06f;

    // Who hunts it has it before him, large in the grass.
    const float MostSeenInGrass = 0.13f;

    // Seconds from the hit in which it lies on the blade, and until it is where it has flown to.
    const float Lying = 0.012f;
    const float OffBlade = 0.035f;
    const float Leaving = 0.3f;

    // A fast ball is drawn out over what it flew in this time, as on film: one sees at a glance where it comes from.
    // Its dark edge keeps it apart from pads and pitch.
    const float Exposure = 0.15f;
    const float StreakWidth = 1.7f;
    const float StreakEdge = 1.25f;
    const float MostStreaked = 0.13f; // of the picture's height
    const float MostStreakedInField = 0.3f;
    const float MostStreakedThrown = 0.15f;

    // Who takes a throw meets it so far before the place at which it was aimed.
    const float HandsAhead = 8;
    const float FlattestLook = 0.12f;
    const float ShortestStep = 0.3f;
    const float LongestStep = 60;

    // The hand swings on as the ball leaves it: for so many seconds the tail begins at the fingers all the same, and then lets them go.
    const float HangsOnHand = 0.15f;
    const float LetsGoHand = 0.06f;

    // Its tail ends so many radii from its middle, and one that isn't so many long yet would be a block between it and the hand.
    const float TailAside = 0.85f;
    const float ShortestTail = 5;

    // In slow motion it is no more than a blur: a full one would be a rod.
    const byte Blur = 130;

    // The trail is never wider than this part of the picture's height. What comes much nearer to the eye than the ball is cut off.
    const float TrailWidth = 0.8f;
    const float TrailSeen = 0.01f;
    const float NearestTrail = 0.7f;

    // Longer, against the picture's height, it would lie across people like a thread.
    const float LongestTrail = 0.7f;
    const float LongestTrailThrown = 0.3f;

    // The tail of a ball that is bowled: nothing around the pitch has this colour, least of all pads.
    static readonly Rgba comet = new(255, 45, 120, 240);

    readonly Trail trail = new() { Visible = false };
    readonly Trail streak = new() { Visible = false };
    readonly Trail streakEdge;
    readonly BallHalo halo = new();
    readonly List<Vector3> flight = [];
    readonly BallShade shade = new();
    Rgba streakColor;

    Quaternion turn = Quaternion.Identity;
    Launch trailedLeg;
    bool hasParticles;

    /// <summary>The colour of this match's ball.</summary>
    public BallColour Colour { get; private set; }

    /// <summary>The visible ball; none without a window.</summary>
    public Prop? Prop { get; private set; }

    /// <summary>A scene has no use for the ball, wherever it lies.</summary>
    public bool IsUnseen
    {
        get;
        set
        {
            field = value;
            Prop?.Visible = Object.IsAwake && !value;
        }
    }

    public BallLook() =>
        streakEdge = new()
        {
            Visible = false,
            Points = streak.Points,
            Color = BallHalo.Tone,
            Dims = true,
        };

    Ball Ball => field ??= Object.Require<Ball>();
    Trail[] Trails => field ??= [.. shade.Trails, halo.Trail, trail, streakEdge, streak];
    BounceDust Dust => field ??= new BounceDust(Host.View);
    HitSparks HitSparks => field ??= new HitSparks(Host.View);

    BattingController? Batting => field ??= Host.Scenes.Find<BattingController>();

    // Seconds since its last launch.
    float Flown => (float)(Time.Now - Ball.ThrowTime);

    protected override void OnCreate()
    {
        Colour = ChooseColour(Host);
        if (Host.HasWindow)
            BodyLoader.Of(Host).Make(this, studio => studio.Things.Ball(Colour), Show);
    }

    protected override void OnSwitchedOn()
    {
        Host.View.Trails.AddRange(Trails);
        Prop?.Visible = !IsUnseen;
    }

    protected override void OnSwitchedOff()
    {
        Host.View.Trails.RemoveAll(Trails.Contains);
        Prop?.Visible = false;
    }

    protected override void OnDestroy()
    {
        Host.View.Props.RemoveAll(prop => prop == Prop);
    }

    // After the cameras: it faces the eye, and its size depends on how much the eye sees.
    protected override void OnShow(Ui ui)
    {
        if (Prop != null)
            Draw(OnBlade(BallAppearance.Of(Ball)));
    }

    /// <summary>Shows the ball as it is, or in a replay as it was.</summary>
    /// <param name="flown">The way over which it is drawn out; without it, that of the last frames.</param>
    public void Draw(BallAppearance sight, List<Vector3>? flown = null)
    {
        if (Prop == null)
            return;
        Spin(sight);
        float size = SeenSize(sight);
        var middle = sight.Position with { Y = MathF.Max(sight.Position.Y, Ball.Radius * size) };
        Prop.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(middle);
        bool isFlying = flown == null && !IsUnseen && !sight.IsStopped;
        bool isDelivery = isFlying && IsJudged;
        bool isSmall = size * Ball.Radius * 2 < MostSeen * PictureHeight(sight);
        halo.Show(middle, Ball.Radius * size, Host.View.Camera.Right, isDelivery && isSmall && middle.Z < Creases.Bowling);
        ExtendTrail(sight);
        shade.Show(middle, isDelivery);
        streak.Color =
            isDelivery ? comet
            : flown == null ? streakColor
            : streakColor with { A = Blur };
        DrawStreak(sight, flown, Ball.Radius * size);
        if (hasParticles)
            Host.View.Particles.Clear();
        hasParticles = Dust.Follow(sight, Time.Now) | (flown == null && HitSparks.Show(Ball, Ball.OriginPosition, Flown));
    }

    /// <summary>
    /// Play lets a ball go off at once. One sees it lie on the blade for a blink and leap off it, and then it is where it has flown to.
    /// </summary>
    BallAppearance OnBlade(BallAppearance sight) =>
        Ball.Thrower == PlayerType.Batsman && !sight.IsStopped && Flown < Leaving
            ? sight with
            {
                Position = Vector3.Lerp(Blade, sight.Position, Ease.Part(Flown, Lying, OffBlade - Lying)),
            }
            : sight;

    // It swings on with the ball.
    Vector3 Blade => Batting?.GetStriker().Body.BatHitPoint ?? Ball.OriginPosition;

    static BallColour ChooseColour(Host host)
    {
        var setup = MatchSetup.Read(host.Preferences);
        bool isNight = setup.MatchTime is GameData.TIME_NIGHT or GameData.TIME_NIGHT_OVERCAST or GameData.TIME_EVENING;
        var test = isNight ? BallColour.Pink : BallColour.Red;
        return (setup.Format, setup.PlayerTeamType) switch
        {
            (GameData.TEST, _) or (GameData.MY_CAREER_MATCH, "SCHOOL" or "STATE") => test,
            (GameData.NET_PRACTICE, _) or (GameData.MY_CAREER_MATCH, "STREET") => BallColour.Red,
            _ => ChosenGround.IsBeach(host.Preferences) ? BallColour.Red : BallColour.White, // A white ball is lost on sand.
        };
    }

    internal void Show(BodyModel model)
    {
        Prop = new Prop(model) { Visible = Object.IsAwake && !IsUnseen, IsAlwaysSeen = true };
        streakColor = Colour switch
        {
            BallColour.White => new(255, 255, 255, 240),
            BallColour.Pink => new(255, 70, 150, 240),
            _ => new(200, 24, 30, 240),
        };
        Host.View.Props.Add(Prop);
    }

    /// <summary>Every shot and throw begins its trail anew, and so does a bounce that it was sent through.</summary>
    void ExtendTrail(in BallAppearance sight)
    {
        trail.Visible = sight.HasTrail && !IsUnseen;
        if (!trail.Visible || trailedLeg != sight.Leg || (trail.Points.Count < 2 && !sight.HasLeftBat))
            trail.Points.Clear();
        trailedLeg = sight.Leg;
        if (trail.Points.Count == Trail.MostPoints)
            trail.Points.RemoveAt(0);
        trail.Points.Add(sight.Position);
        if (!IsJudged)
            BallTail.BeginAtCorner(trail.Points);
        BallTail.Shorten(
            trail.Points,
            MathF.Min((IsThrown ? LongestTrailThrown : LongestTrail) * PictureHeight(sight) / Broadside(sight), LeftToHands)
        );
        trail.Width = MathF.Min(TrailWidth, TrailSeen * PictureHeight(sight));
        var eye = Host.View.Camera.Position;
        BallTail.LeaveOutNear(trail.Points, eye, NearestTrail * Vector3.Distance(eye, sight.Position));
    }

    void DrawStreak(in BallAppearance sight, List<Vector3>? flown, float radius)
    {
        var points = flight;
        if (
            flown != null
            || sight.IsStopped
            || (sight.HasTrail && !sight.HasLeftBat)
            || (points.Count > 0 && Vector3.Distance(points[^1], sight.Position) > LongestStep)
        )
            points.Clear();
        if (flown != null)
            points.AddRange(flown);
        else if (points.Count == 0 || Vector3.Distance(points[^1], sight.Position) > ShortestStep)
            points.Add(sight.Position);
        float most =
            IsJudged ? MostStreaked
            : IsThrown ? MostStreakedThrown
            : MostStreakedInField;
        if (flown == null && !IsJudged)
            BallTail.BeginAtCorner(points);
        if (flown == null)
        {
            float length = MathF.Min(sight.Velocity.Length() * Exposure, most * PictureHeight(sight) / Broadside(sight));
            BallTail.Shorten(points, MathF.Min(length, LeftToHands));
        }
        streak.Points.Clear();
        streak.Points.AddRange(points);
        if (flown == null && IsJudged)
            FormTail(streak.Points, radius);
        bool isTail = streak.Points is [var from, .., var to] && Vector3.Distance(from, to) > ShortestTail * radius;
        streak.Visible = !sight.IsStopped && !IsUnseen && (isTail || flown != null || !IsJudged);
        streakEdge.Visible = streak.Visible && flown == null && IsJudged;
        streak.Width = StreakWidth * radius;
        streakEdge.Width = StreakEdge * streak.Width;
    }

    void FormTail(List<Vector3> tail, float radius)
    {
        float letsGo = Ease.Cross(Ease.Part(Flown, HangsOnHand, LetsGoHand));
        if (Ball.BowlingHand is { } hand && letsGo < 1 && IsShown(hand))
            BallTail.BeginAt(tail, hand, 1 - letsGo);
        BallTail.EndAside(tail, Host.View.Camera.Position, TailAside * radius);
    }

    /// <summary>Whoever stands too near to the eye is left out, and a tail mustn't begin at nobody's hand.</summary>
    bool IsShown(Vector3 hand) => Vector3.Distance(Host.View.Camera.Position, hand) > Host.View.Camera.NearestPerson;

    /// <summary>How much of its way the eye sees: little of a ball that flies towards it or away.</summary>
    float Broadside(in BallAppearance sight)
    {
        var way = Vector3.Normalize(sight.Velocity + new Vector3(0, 0, 0.001f));
        var look = Vector3.Normalize(sight.Position - Host.View.Camera.Position);
        return MathF.Max(Vector3.Cross(way, look).Length(), FlattestLook);
    }

    /// <summary>
    /// A ball far away is drawn larger than it is, so that the eye can follow it, and one that flies by before the lens smaller, or it would
    /// hide the stroke.
    /// </summary>
    float SeenSize(in BallAppearance sight)
    {
        float full = PictureHeight(sight) / (2 * Ball.Radius);
        if (sight.IsStopped)
            return Math.Clamp(LeastSeen * full, 1, MostEnlargedAtRest);
        float least = sight.Thrower == PlayerType.Bowler ? LeastSeen : LeastSeenInField;
        float most = sight.Thrower == PlayerType.Batsman && Ball.HasBounced ? MostSeenInGrass : MostSeen;
        return Math.Clamp(1, least * full, most * full);
    }

    bool IsThrown => Ball.Thrower == PlayerType.Fielder;

    /// <summary>No tail of a throw is longer than what it has still to fly, or it would stand out of the hands that take it.</summary>
    float LeftToHands => IsThrown ? MathF.Max(Vector3.Distance(Ball.Position, Ball.NextTargetPosition) - HandsAhead, 0) : float.MaxValue;

    /// <summary>Somebody at the controls has to see where it will pitch.</summary>
    bool IsJudged => Ball.Thrower == PlayerType.Bowler;

    /// <summary>How much of the world fits from the foot of the picture to its top where the ball is.</summary>
    float PictureHeight(in BallAppearance sight)
    {
        var eye = Host.View.Camera;
        return ViewAngle.HeightAt(Vector3.Distance(eye.Position, sight.Position), eye.FieldOfView);
    }

    /// <summary>Rolls over its way, faster the faster it flies.</summary>
    void Spin(in BallAppearance sight)
    {
        var axis = Vector3.Cross(Vector3.UnitY, sight.Velocity);
        if (sight.IsStopped || axis.LengthSquared() < 1)
            return;
        float angle = float.DegreesToRadians(sight.Velocity.Length() * SpinOfSpeed * Time.Delta);
        turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * turn);
    }
}
