/*
 * Stages one cricket delivery that can be shown at any second, before or after the release. The
 * constructor takes from two clips' events where the ball is let go and where it is hit, then adds
 * the cast, the ball and the wickets to the stage's view. After that, Show poses each role in turn
 * through one shared scratch pose and works out the ball's place from the time alone.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>
/// Thirteen players and two umpires play one delivery, for judging and measuring pictures. The ball leaves the hand at second 0.
/// </summary>
sealed class MatchDemo
{
    // The second at which the bat meets the ball.
    const float Contact = 0.62f;

    // How far each wicket stands from the middle of the pitch.
    const float Wicket = 100.75f;

    const string RunUp = "g_bwl_right_arm_fast_left_v1";
    const string Stroke = "s_cover_drive_1";

    /// <summary>
    /// Each place is X, Z and a yaw in degrees. These nine take player numbers 2 to 10, since 0
    /// bowls and 1 keeps wicket.
    /// </summary>
    static readonly GroundPlace[] fielderPlaces =
    [
        new(-31, 214, 180),
        new(-220, 70, 95),
        new(-190, -90, 60),
        new(-85, -240, 15),
        new(100, -240, -15),
        new(210, -40, -70),
        new(230, 130, -100),
        new(260, 500, -150),
        new(-240, 490, 150),
    ];

    readonly List<DemoRole> cast = [];
    readonly Pose pose = new();
    readonly Prop ball;
    readonly Vector3 released;
    readonly Vector3 met;

    public MatchDemo(Stage stage, string batting, string fielding)
    {
        Clip runUp = stage.Motions[RunUp];
        Clip stroke = stage.Motions[Stroke];
        // Both clips must have these events; without one, the constructor fails as soon as it
        // reads the event's place or time.
        ClipEvent release = runUp.Event("release")!;
        ClipEvent contact = stroke.Event("contact")!;
        // The run-up's own travel is subtracted from the bowler's start, so he ends at X −10.5, Z
        // −62 however long the run is.
        GroundPlace end = runUp.BodyAt(runUp.Length);
        GroundPlace bowler = new(-10.5f - end.X, -62 - end.Z, 0); // over the wicket, and past it
        GroundPlace striker = new(0, 88.4f, 180);
        (released, met) = (bowler.Carry(release.Place), striker.Carry(contact.Place));

        var things = new ThingMaker(stage.Bodies);
        var bat = things.Bat();
        BodyModel Batsman(int number) => stage.Wardrobe.Player(batting, number, Outfit.Batsman, Headgear.Helmet);
        BodyModel Fielder(int number, Headgear headgear) => stage.Wardrobe.Player(fielding, number, Outfit.Fielder, headgear);
        DemoRole InField(GroundPlace place, int i) =>
            new(Fielder(i + 2, i % 3 == 0 ? Headgear.SunHat : Headgear.Cap), stage.Motions["field_ready"], place, i * 0.37f);

        // Each is dressed on a thread of its own.
        Func<DemoRole>[] roles =
        [
            () => new(Batsman(0), stroke, striker, contact.Time - Contact) { Holds = bat },
            () => new(Batsman(1), stage.Motions["bat_non_striker_left"], new(23, -91, 0), 0.7f) { Holds = bat },
            () => new(Fielder(0, Headgear.None), runUp, bowler, release.Time),
            () =>
                new(
                    stage.Wardrobe.Player(fielding, 1, Outfit.Keeper, Headgear.Cap),
                    stage.Motions["keeper_ready_fast"],
                    new(-15, 166, 180),
                    0.1f
                ),
            () => new(stage.Wardrobe.Umpire(0), stage.Motions["umpire_idle"], new(31, -121, -52), 1.5f),
            () => new(stage.Wardrobe.Umpire(1), stage.Motions["umpire_idle"], new(245, 96, -90), 1.9f),
            .. fielderPlaces.Select((place, i) => (Func<DemoRole>)(() => InField(place, i))),
        ];
        // AsOrdered keeps the cast in the array's order although the roles are made in parallel.
        // The wardrobe and the motions are therefore used by several threads at once.
        cast.AddRange(roles.AsParallel().AsOrdered().Select(static role => role()));
        stage.View.Figures.AddRange(cast.Select(role => role.Figure));
        stage.View.Props.Add(ball = new Prop(things.Ball()));
        BuildWickets(stage.View, things);
    }

    public static MatchDemo Of(Stage stage, GalleryOptions options) =>
        new(stage, options.Teams.ElementAtOrDefault(0) ?? "IND", options.Teams.ElementAtOrDefault(1) ?? "WI");

    public void Show(float time)
    {
        foreach (var role in cast)
            role.Show(time, pose);
        ball.Visible = time >= 0;
        ball.Place = Matrix4x4.CreateTranslation(Ball(time));
    }

    Vector3 Ball(float time)
    {
        var bounce = new Vector3(met.X - 1, 0.36f, 44);
        // The ball keeps one speed along Z through the bounce, so time is shared out by distance.
        // With a release at Z −60 and contact at Z 80, it would land at 0.62 * 104 / 140, about
        // 0.46 seconds.
        float landed = Contact * (released.Z - bounce.Z) / (released.Z - met.Z);
        if (time < landed)
            return Fly(released, bounce, time / landed, 12);
        if (time < Contact)
            return Fly(bounce, met, (time - landed) / (Contact - landed), 1.5f);
        // With t counted from contact, the height gained is 18t − 40t², which peaks at about 2
        // units after 0.225 seconds.
        return met + new Vector3(190, 18 - 40 * (time - Contact), -170) * (time - Contact);
    }

    /// <summary>
    /// The added height is zero at both ends, so the legs join without a jump. It peaks halfway at
    /// 0.6 * arc: 7.2 units for an arc of 12.
    /// </summary>
    static Vector3 Fly(Vector3 from, Vector3 to, float share, float arc) =>
        Vector3.Lerp(from, to, share) + new Vector3(0, arc * 4 * share * (1 - share) * 0.6f, 0);

    public static void BuildWickets(View view, ThingMaker things)
    {
        BodyModel stump = things.Stump();
        BodyModel bail = things.Bail();
        foreach (float z in (ReadOnlySpan<float>)[-Wicket, Wicket])
        {
            for (int i = -1; i <= 1; i++)
                view.Props.Add(new Prop(stump) { Place = Matrix4x4.CreateTranslation(i * 0.955f, 0, z) });
            for (int i = -1; i <= 1; i += 2)
                view.Props.Add(new Prop(bail) { Place = Matrix4x4.CreateTranslation(i * 0.48f, 7.18f, z) });
        }
    }

    /// <param name="start">The second of the motion at second 0 of the delivery.</param>
    sealed class DemoRole(BodyModel body, Clip clip, GroundPlace place, float start)
    {
        readonly Temper temper = new();

        public Figure Figure { get; } = new(body);

        public BodyModel Holds
        {
            init => Figure.Held = value;
        }

        public void Show(float time, Pose pose)
        {
            // A remainder keeps the sign of its dividend, so ten lengths are added to let loops
            // run before second 0: length 2, start 0.1 and time −1 give 1.1. Other clips hold
            // their first or last pose.
            float now = clip.Loop ? (time + start + 10 * clip.Length) % clip.Length : Math.Clamp(time + start, 0, clip.Length);
            // The order matters: PoseAt overwrites what the previous role left in the shared pose,
            // the temper alters it, and only then is it written to this figure's palette.
            clip.PoseAt(now, pose);
            temper.At(clip, now, Mood.Calm, pose).Apply(pose);
            var at = place.Carry(clip.BodyAt(now));
            pose.ToPalette(
                Matrix4x4.CreateScale(body.Scale) * Matrix4x4.CreateFromQuaternion(at.Turn) * Matrix4x4.CreateTranslation(at.Point),
                Figure.Palette
            );
        }
    }
}
