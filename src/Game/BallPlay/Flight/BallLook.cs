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
    const float SpinDegreesPerUnit = 2.2f;

    // A small ball is drawn larger, so that it takes at least this share of the picture's height. In a hand it grows only a little:
    // otherwise it would swallow the fingers.
    const float LeastShare = 0.021f;
    const float MostEnlargedAtRest = 1.15f;

    // The same for a ball in the field, whose marker shows where it is. Beside a fielder it looks no larger than a head. Among the
    // spectators it has no marker, and grows a little more.
    const float LeastShareInField = 0.024f;
    const float MostEnlargedInField = 6;
    const float MostEnlargedInCrowd = 10;

    // A near ball is drawn smaller, so that it takes no more than this share.
    const float MostShare = 0.06f;

    // The share for a ball that runs through the grass: the fielders who chase it don't cover it.
    const float MostShareInGrass = 0.13f;

    // For a moment after the hit, the ball is shown on the bat. Then it leaps to where it has flown, and stays there from the last time on.
    const float OnBladeSeconds = 0.012f;
    const float OffBladeSeconds = 0.035f;
    const float LeavingSeconds = 0.3f;

    // A fast ball is drawn as a streak over the way that it flew in this time, as on film. Its dark edge sets it off from pads and pitch.
    const float StreakSeconds = 0.15f;
    const float StreakWidth = 1.7f;
    const float StreakWidthInField = 2.6f;
    const float StreakEdge = 1.25f;
    const float MostStreak = 0.13f; // all three are shares of the picture's height
    const float MostStreakInField = 0.3f;
    const float MostStreakThrown = 0.15f;

    // Fielders take a throw this far before the point at which it was aimed.
    const float CatchBeforeTarget = 8;

    // However straight the ball flies towards the camera, this share of its way counts as seen from the side.
    const float LeastShareFromSide = 0.12f;

    // The streak gets another point when the ball has flown this far. After a longer leap, it begins anew.
    const float ShortestStep = 0.3f;
    const float LongestStep = 60;

    // The bowler's hand moves on as the ball leaves it. For this time the streak still begins at the hand, and then it lets go of it.
    const float HandSeconds = 0.15f;
    const float LettingGoSeconds = 0.06f;

    // The streak ends this many radii from the ball's middle. While it is shorter than the second number of radii, it is hidden: it would
    // be a block between ball and hand.
    const float StreakEndRadii = 0.85f;
    const float ShortestStreakRadii = 5;

    // How solid the streak is in slow motion, where a full one would look like a rod.
    const byte SlowMotionStrength = 130;

    // The trail's width, at most, and as a share of the picture's height. Parts of it that are much nearer to the camera than the ball are
    // cut off.
    const float MostTrailWidth = 0.8f;
    const float TrailWidthShare = 0.01f;
    const float NearestTrailShare = 0.7f;

    // The greatest length of the trail, as a share of the picture's height. A longer one would lie across people like a thread.
    const float LongestTrail = 0.7f;
    const float LongestTrailThrown = 0.3f;

    // The streak of a live ball has a colour that nothing on the ground has, neither pads nor tents nor spectators.
    static readonly Rgba liveStreak = new(255, 45, 120, 240);

    // A flying ball draws two lines behind it: a thin trail along its way, and a short, broad streak at the ball itself.
    readonly Trail trail = new() { Visible = false };
    readonly Trail streak = new() { Visible = false };
    readonly Trail streakEdge;
    readonly BallHalo halo = new();
    readonly List<Vector3> recentWay = [];
    readonly BallShade shade = new();
    Rgba streakColor;

    Quaternion turn = Quaternion.Identity;
    Launch trailedLeg;
    bool hasParticles;

    /// <summary>The colour of this match's ball.</summary>
    public BallColour Colour { get; private set; }

    /// <summary>The visible ball; none without a window.</summary>
    public Prop? Prop { get; private set; }

    /// <summary>The middle of the ball as it is drawn. A far one is larger than it is, and so lies higher on the grass.</summary>
    public Vector3 SeenPlace => Prop?.Place.Translation ?? Ball.Position;

    /// <summary>Hides the ball, wherever it lies, for a scene that has no use for it.</summary>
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

    float SecondsFlown => (float)(Time.Now - Ball.ThrowTime);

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

    // The ball is drawn after the cameras have moved, because its size depends on how much they show.
    protected override void OnShow(Ui ui)
    {
        if (Prop != null)
            Draw(OnBlade(BallAppearance.Of(Ball)));
    }

    /// <summary>Shows the ball as it is, or in a replay as it was.</summary>
    /// <param name="flown">The way over which a replay draws out the ball. Without it, the ball is drawn out over its last frames.</param>
    public void Draw(BallAppearance sight, List<Vector3>? flown = null)
    {
        if (Prop == null)
            return;
        Spin(sight);
        float size = SeenSize(sight);
        var middle = sight.Position with { Y = MathF.Max(sight.Position.Y, Ball.Radius * size) };
        Prop.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(middle);
        bool isFlying = flown == null && !IsUnseen && !sight.IsStopped;
        bool isDelivery = isFlying && IsDelivery;
        bool isSmall = size * Ball.Radius * 2 < MostShare * PictureHeight(sight);
        halo.Show(middle, Ball.Radius * size, Host.View.Camera.Right, isFlying && isSmall && (!isDelivery || middle.Z < Creases.Bowling));
        ExtendTrail(sight);
        shade.Show(middle, isDelivery);
        streak.Color = flown == null ? liveStreak : streakColor with { A = SlowMotionStrength };
        DrawStreak(sight, flown, Ball.Radius * size);
        if (hasParticles)
            Host.View.Particles.Clear();
        bool hasDust = Dust.Follow(sight, Time.Now);
        bool hasSparks = flown == null && HitSparks.Show(Ball, Ball.OriginPosition, SecondsFlown);
        hasParticles = hasDust || hasSparks;
    }

    /// <summary>
    /// By the rules the ball is hit at once. The player sees it touch the blade for a moment, and leap from there to where it has flown.
    /// </summary>
    BallAppearance OnBlade(BallAppearance sight) =>
        Ball.Thrower == PlayerType.Batsman && !sight.IsStopped && SecondsFlown < LeavingSeconds
            ? sight with
            {
                Position = Vector3.Lerp(Blade, sight.Position, Ease.Part(SecondsFlown, OnBladeSeconds, OffBladeSeconds - OnBladeSeconds)),
            }
            : sight;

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

    // Every shot and throw begins a new trail, and so does a bounce that was one of its waypoints.
    void ExtendTrail(in BallAppearance sight)
    {
        trail.Visible = sight.HasTrail && !IsUnseen;
        if (!trail.Visible || trailedLeg != sight.Leg || (trail.Points.Count < 2 && !sight.HasLeftBat))
            trail.Points.Clear();
        trailedLeg = sight.Leg;
        if (trail.Points.Count == Trail.MostPoints)
            trail.Points.RemoveAt(0);
        trail.Points.Add(sight.Position);
        if (!IsDelivery)
            TrailOutline.BeginAtCorner(trail.Points);
        TrailOutline.Shorten(
            trail.Points,
            MathF.Min((IsThrown ? LongestTrailThrown : LongestTrail) * PictureHeight(sight) / ShareSeenFromSide(sight), LeftToHands)
        );
        trail.Width = MathF.Min(MostTrailWidth, TrailWidthShare * PictureHeight(sight));
        var eye = Host.View.Camera.Position;
        TrailOutline.LeaveOutNear(trail.Points, eye, NearestTrailShare * Vector3.Distance(eye, sight.Position));
    }

    void DrawStreak(in BallAppearance sight, List<Vector3>? flown, float radius)
    {
        var points = recentWay;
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
            IsDelivery ? MostStreak
            : IsThrown ? MostStreakThrown
            : MostStreakInField;
        if (flown == null && !IsDelivery)
            TrailOutline.BeginAtCorner(points);
        if (flown == null)
        {
            float length = MathF.Min(sight.Velocity.Length() * StreakSeconds, most * PictureHeight(sight) / ShareSeenFromSide(sight));
            TrailOutline.Shorten(points, MathF.Min(length, LeftToHands));
        }
        streak.Points.Clear();
        streak.Points.AddRange(points);
        if (flown == null && IsDelivery)
            FormDeliveryStreak(streak.Points, radius);
        bool isLongEnough = streak.Points is [var from, .., var to] && Vector3.Distance(from, to) > ShortestStreakRadii * radius;
        streak.Visible = !sight.IsStopped && !IsUnseen && (isLongEnough || flown != null || !IsDelivery);
        streakEdge.Visible = streak.Visible && flown == null;
        streak.Width = (flown == null && !IsDelivery ? StreakWidthInField : StreakWidth) * radius;
        streakEdge.Width = StreakEdge * streak.Width;
    }

    void FormDeliveryStreak(List<Vector3> tail, float radius)
    {
        float letsGo = Ease.Cross(Ease.Part(SecondsFlown, HandSeconds, LettingGoSeconds));
        if (Ball.BowlingHand is { } hand && letsGo < 1 && IsShown(hand))
            TrailOutline.BeginAt(tail, hand, 1 - letsGo);
        TrailOutline.EndAside(tail, Host.View.Camera.Position, StreakEndRadii * radius);
    }

    // People who are too near to the camera are left out of the picture, and a streak mustn't begin at a hand that isn't there.
    bool IsShown(Vector3 hand) => Vector3.Distance(Host.View.Camera.Position, hand) > Host.View.Camera.NearestPerson;

    /// <summary>
    /// The share of the ball's speed that is seen from the side. Little is left of a ball that flies towards the camera or away.
    /// </summary>
    float ShareSeenFromSide(in BallAppearance sight)
    {
        var way = Vector3.Normalize(sight.Velocity + new Vector3(0, 0, 0.001f));
        var look = Vector3.Normalize(sight.Position - Host.View.Camera.Position);
        return MathF.Max(Vector3.Cross(way, look).Length(), LeastShareFromSide);
    }

    /// <summary>
    /// A far ball is drawn larger than it is, so that one can follow it. One that flies close by the camera is drawn smaller: it would hide
    /// the stroke.
    /// </summary>
    float SeenSize(in BallAppearance sight)
    {
        float full = PictureHeight(sight) / (2 * Ball.Radius);
        if (sight.IsStopped)
            return Math.Clamp(LeastShare * full, 1, MostEnlargedAtRest);
        float least =
            sight.Thrower == PlayerType.Bowler
                ? LeastShare * full
                : MathF.Min(LeastShareInField * full, Boundary.IsOut(sight.Position) ? MostEnlargedInCrowd : MostEnlargedInField);
        float most = sight.Thrower == PlayerType.Batsman && Ball.HasBounced ? MostShareInGrass : MostShare;
        return Math.Clamp(1, least, most * full);
    }

    bool IsThrown => Ball.Thrower == PlayerType.Fielder;

    // A longer trail of a throw would stand out of the hands that take it.
    float LeftToHands =>
        IsThrown ? MathF.Max(Vector3.Distance(Ball.Position, Ball.NextTargetPosition) - CatchBeforeTarget, 0) : float.MaxValue;

    // The batsman has to see where a delivery will pitch, so it is drawn in its own way.
    bool IsDelivery => Ball.Thrower == PlayerType.Bowler;

    /// <summary>The height of what the picture shows at the ball's distance.</summary>
    float PictureHeight(in BallAppearance sight)
    {
        var eye = Host.View.Camera;
        return ViewAngle.HeightAt(Vector3.Distance(eye.Position, sight.Position), eye.FieldOfView);
    }

    void Spin(in BallAppearance sight)
    {
        var axis = Vector3.Cross(Vector3.UnitY, sight.Velocity);
        if (sight.IsStopped || axis.LengthSquared() < 1)
            return;
        float angle = float.DegreesToRadians(sight.Velocity.Length() * SpinDegreesPerUnit * Time.Delta);
        turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * turn);
    }
}
