using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A take of one recorded ball: what it shows when, and from which side.</summary>
sealed class ReplayShot
{
    // Where a recording ends too soon, a take still has so many of its seconds; and two who race are seen for so long at least.
    const float Shortest = 0.2f;

    // A hit is seen for so many seconds, even if he runs at once.
    const float AfterHit = 0.15f;

    // It begins later or ends sooner where he makes no picture, as behind his own bat: worth less than this part of the best one. So many
    // seconds around the hit are always seen.
    const float Poor = 0.4f;
    const float Least = 0.032f;
    const float Step = 0.01f;

    // Before a hit he crouches over a ball that seems to pass him by: one sees no more of it than so many seconds.
    const float Arriving = 0.002f;

    // Hands that catch a ball before his face hide it: one sees them so many seconds after that at the latest, as they come down with it.
    const float Grasping = 0.15f;

    // Arms that cross before him as he hits are soon long: the ball is still on the blade so many seconds later.
    const float Touching = 0.02f;

    // But where the ball is gone at once, one sees it come: nobody grasps a shorter picture.
    const float Glimpse = 0.65f;

    // A ball that is soon out of the picture is shown more slowly, up to so many times, or one would hardly see it in these seconds.
    const float LeastLength = 1.6f;
    const float Stretch = 1.8f;

    // By how many looks its side is chosen, and how many seconds it is shortened by at a time.
    const int Looks = 16;
    const float Gap = 0.04f;

    // The picture has room for the ball for so many seconds before and after it meets the bat. Then it flies out of it, or he would be small.
    const float AtHit = 0.03f;

    // For so many seconds it tells how good a picture is.
    const float Telling = 0.08f;

    // However slowly he is shown, he moves so far in a second: nobody ever seems to stand still.
    const float LeastMotion = 4.5f;

    // A ball that is so far beside him on the whole has all the room that there is.
    const float Beside = 8;

    // The eye goes round a hit by so many degrees. There is more room where the ball flies: so many seconds later one knows where.
    const float Round = 5;
    const float FliesOff = 6;
    const float Off = 0.25f;

    // And so much above his helmet.
    const float Air = 1.2f;

    // What he is worth without others behind him.
    const float Acting = 0.45f;

    // Two who race for a wicket have so much room beyond it, against how far it is from them: nothing breaks at the picture's edge.
    const float BeyondWicket = 0.35f;

    // Where the stumps of somebody who is bowled fly, from the middle of his wicket on.
    static readonly Vector3 flying = new(0, 5, 5);

    static readonly Bone[] moving = [Bone.LeftFoot, Bone.RightFoot, Bone.LeftHand, Bone.RightHand, Bone.Prop];
    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];
    static readonly Vector3 middleOfHead = new(0, 1.4f, 0);
    static readonly Vector3 topOfHelmet = new(0, 2.8f, 0);
    static readonly Vector3 lap = new(0, -1.2f, 0);
    static readonly Bone[] lower = [Bone.Pelvis, Bone.LeftFoot, Bone.RightFoot];
    static readonly Bone[] outline = [Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];

    readonly ReplayTake take;
    readonly ReplayCast cast;
    readonly Recording recording;
    readonly PersonRecorder person;
    readonly float moment;
    readonly HashSet<PersonRecorder> company;
    readonly HashSet<Vector3> cutWickets;
    readonly float lingering;
    readonly StrokeFrame? stroke;
    SlowMotion motion = null!;
    Action<Camera, float> film = null!;

    /// <param name="strokes">How who only watches has seen the last hits.</param>
    /// <param name="knownSides">From where the takes before it were filmed.</param>
    public ReplayShot(
        ReplayTake take,
        ReplayCast cast,
        Recording recording,
        StrokeChoice strokes,
        float moment,
        IReadOnlyList<float> knownSides
    )
    {
        this.take = take;
        this.cast = cast;
        this.recording = recording;
        this.moment = moment;
        person = cast.FaceOf(take.Angle.Subject);
        lingering = take.Lingering;

        float last = MathF.Min(moment + take.After, recording.End);
        float first = MathF.Min(moment - take.Before, last - MathF.Min(take.Before + take.After, Shortest));

        // A striker who is already on his way tells nothing of his hit.
        bool isOfStriker = take.Angle.Subject == ReplaySubject.Striker;
        while (isOfStriker && last - first > take.Before + AfterHit + Gap && cast.IsRunning(ReplaySubject.Striker, last))
            last -= Gap;
        if (take.IsOnePicture)
            stroke = FindStroke(strokes, last);
        var path = stroke is { } frame
            ? new(frame.Yaw, frame.Yaw, frame.Eye, [.. Enumerable.Repeat(frame.Worth, Looks)])
            : FindPath(first, last, knownSides);
        Sides = [path.FirstSide, path.LastSide];
        var (start, end) = (first, last);
        if (IsHit && !IsNeeded)
        {
            float poor = Poor * path.Worths.Max();
            (start, end) = (MathF.Max(first, moment - Least), MathF.Min(last, moment + Least));
            while (start - Step > first && WorthAt(start - Step) > poor)
                start -= Step;
            while (end + Step < last && WorthAt(end + Step) > poor)
                end += Step;
        }
        if (take.Moment == BallMoment.Caught)
            start = FirstGood(start, moment + Grasping);
        Plan(start, end);
        if (IsHit)
        {
            float gone = SecondsWith(IsBallSeen, start, moment + take.Lingering).Leaves;
            lingering = gone - moment;
            float leaves = MathF.Min(end, gone);
            float enters = IsNeeded ? start : FirstGood(MathF.Max(start, moment - Arriving), moment + Touching);
            while (enters - Step > first && new SlowMotion(enters, leaves, Slowness).Length < Glimpse)
                enters -= Step;
            Plan(enters, leaves);
        }
        var rival = cast.RivalOf(take.Angle.Subject);
        if (rival != null)
        {
            var (enters, leaves) = SecondsWith(time => IsWhole(rival, time), first, last);
            float missing = MathF.Max(MathF.Min(take.Before + take.After, Shortest) - (leaves - enters), 0) / 2;
            Plan(enters - missing, leaves + missing);
        }
        Worth = Enumerable.Range(0, Looks).Select(look => motion.At(look / (Looks - 1f))).Average(WorthAt);
        company = [.. cast.CompanyOf(person).Where(other => other == rival || (stroke == null && !IsInTheWay(other)))];
        cutWickets = [.. recording.Wickets.Where(wicket => stroke is { IsWithoutWicket: true } || IsCut(wicket) || IsBehindHim(wicket))];

        float FirstGood(float time, float latest)
        {
            while (time < latest && WorthAt(time) < Poor * path.Worths.Max())
                time += Step / 2;
            return time;
        }

        float WorthAt(float time) => path.WorthAt((time - first) / (last - first) * (Looks - 1));

        void Plan(float enters, float leaves)
        {
            motion = new(enters, leaves, Slowness);
            float longer = Math.Clamp(LeastLength / motion.Length, 1, Stretch);
            if (IsHit)
                motion = new(enters, leaves, time => longer * Slowness(time));
            film = stroke != null ? FilmStroke : new ReplayCamera(take.Angle, path, SpotsAt, Room()).Film;
        }
    }

    /// <summary>For how many seconds it is seen.</summary>
    public float Length => motion.Length;

    /// <summary>How good a picture it makes, between 0 and 1.</summary>
    public float Worth { get; }

    /// <summary>Whether it stays, however poor it is.</summary>
    public bool IsNeeded => take.IsNeeded;

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <summary>From where it begins and ends, in degrees as seen from its subject.</summary>
    public float[] Sides { get; }

    /// <summary>From where the sun shines on him, if not from where the hour has it.</summary>
    public float? SunAngle => take.IsOnePicture ? StrokeSun.Of(Sides[0], Turn.YawOf(person.JointAt(Bone.Head, moment).Forward)) : null;

    // Whether it shows bat and ball.
    bool IsHit => take.Moment == BallMoment.AtBat && take.Angle.Subject == ReplaySubject.Striker;

    // Whether it shows a wicket that breaks.
    bool IsBroken => take.Moment == BallMoment.StumpHit;

    // Whether that is the wicket of somebody who is bowled.
    bool IsOfBowled => IsBroken && take.Angle.Subject is ReplaySubject.Striker or ReplaySubject.Wicket;

    /// <summary>Whether that is what the take is about; then the ball must be in the picture.</summary>
    public bool IsAtMoment => MathF.Abs(Shown - moment) < 0.01f;

    /// <summary>Where the ball is then.</summary>
    public Vector3 Ball => recording.BallAt(Shown);

    /// <summary>Where a joint of the man whom it shows is then.</summary>
    public Vector3 JointOfSubject(Bone bone) => PointOfSubject(bone, default);

    /// <summary>Where a point near one of his joints is.</summary>
    public Vector3 PointOfSubject(Bone bone, Vector3 off) => person.JointAt(bone, Shown).Carry(off);

    /// <param name="part">How much of it is over.</param>
    public void Film(Camera eye, float part)
    {
        Shown = motion.At(part);
        film(eye, part);
        recording.ClearView(other => other != person && !company.Contains(other), cutWickets.Contains);
    }

    // As who only watches sees it in play, but the eye goes round him a little.
    void FilmStroke(Camera eye, float part)
    {
        var frame = stroke!.Value with { Yaw = stroke.Value.Yaw + Round * (part - 0.5f) };
        var (from, target, height) = frame.Picture(0);
        eye.Position = from;
        eye.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / Vector3.Distance(from, target)));
        eye.BlurBeyond = 0;
        eye.LookAt(target);
        eye.Rotation *= Turn.By(0, 0, frame.Tilt);
    }

    StrokeFrame FindStroke(StrokeChoice strokes, float last)
    {
        var off = (recording.BallAt(moment + Off) - recording.BallAt(moment)) with { Y = 0 };
        var room = recording.BallAt(moment) + FliesOff * Vector3.Normalize(off + Vector3.UnitZ * 0.01f);
        return strokes.Find([.. new[] { moment, last }.Select(time => person.JointsAt(time, Silhouette.Bones))], room);
    }

    ViewPath FindPath(float first, float last, IReadOnlyList<float> knownSides)
    {
        var subject = take.Angle.Subject;
        var times = Enumerable.Range(0, Looks).Select(look => float.Lerp(first, last, look / (Looks - 1f))).ToArray();
        var rival = cast.RivalOf(subject);
        var view = new BestView([.. times.Select(LookAt)], [.. times.Select(time => MathF.Pow(Slowness(time), 2))])
        {
            Place = cast.SpotsOf(subject, moment)[0].Place,
            Heights = take.Angle.Heights,
            Away = take.Angle.Away,
            Company = [.. cast.CompanyOf(person).Select(other => other.JointAt(Bone.Pelvis, moment).Position)],
            Rival = rival?.JointAt(Bone.Pelvis, moment).Position,
            RivalLater = rival?.JointAt(Bone.Pelvis, last).Position,
            RivalFacing = rival?.JointAt(Bone.Chest, moment).Forward ?? default,
            Reaching =
                rival == null ? [] : [.. times.SelectMany(time => Reaching(person, rival, time).Concat(Reaching(rival, person, time)))],
            Prize = cast.Wicket,
            HasPrize = IsBroken,
            Burst = IsHit && !IsNeeded ? (recording.BallAt(moment), person.JointAt(Bone.Pelvis, moment).Position + lap) : null,
            HasCrowd = subject == ReplaySubject.Holder,
            IsWithoutPost = IsHit && !cast.IsJudged,
            Light = recording.Light,
            KnownSides = knownSides,
            Near = cast.SideOf(take),
            Alone = IsHit && knownSides.Count > 0 ? 1 : Acting, // once they have been seen with him, he is enough
        };
        return view.Find();

        static IEnumerable<(Vector3 Hand, Vector3 Face)> Reaching(PersonRecorder one, PersonRecorder other, float time) =>
            one.JointsAt(time, hands).Select(hand => (hand.Position, other.JointAt(Bone.Head, time).Carry(middleOfHead)));

        Silhouette LookAt(float time) =>
            new(person, time, cast.HasBat(subject), Event(time)) { IsStroke = subject == ReplaySubject.Striker, IsBeaten = IsOfBowled };

        Vector3? Event(float time) =>
            take.Moment == BallMoment.StumpHit && time > moment ? cast.Wicket
            : !IsHit || MathF.Abs(time - moment) < Telling ? recording.BallAt(time)
            : null;
    }

    // All that has to be in the picture after a part of the take.
    List<Spot> SpotsAt(float part)
    {
        float time = motion.At(part);
        var spots = cast.SpotsOf(take.Angle.Subject, time);
        if (IsHit && MathF.Abs(time - moment) < AtHit)
            spots.Add(new(recording.BallAt(time), 1));
        if (IsHit)
            spots.Add(new(person.JointAt(Bone.Head, time).Carry(topOfHelmet), Air));
        if (IsOfBowled)
            spots.Add(new(cast.Wicket + flying with { Z = MathF.CopySign(flying.Z, cast.Wicket.Z) }, 1));
        if (IsBroken && cast.RivalOf(take.Angle.Subject) is { } rival)
        {
            var between = Vector3.Lerp(spots[0].Place, rival.JointAt(Bone.Pelvis, time).Position, 0.5f);
            spots.Add(new(cast.Wicket + BeyondWicket * (cast.Wicket - between), 0));
        }
        return spots;
    }

    // Where there should be room beside him: where the ball is.
    Vector3 Room()
    {
        var place = person.JointAt(Bone.Pelvis, motion.At(0.5f)).Position;
        if (IsBroken)
            return WicketBeside();
        return Enumerable.Range(0, Looks).Select(look => BallBeside(motion.At(look / (Looks - 1f)))).Aggregate(Vector3.Add) / Looks;

        // Man and wicket share the picture, and the wicket is nearer to its middle.
        Vector3 WicketBeside()
        {
            var rival = cast.RivalOf(take.Angle.Subject)?.JointAt(Bone.Pelvis, moment).Position ?? place;
            return (cast.Wicket - (place + rival) / 2) / Beside;
        }

        Vector3 BallBeside(float time) => (recording.BallAt(time) - person.JointAt(Bone.Pelvis, time).Position) / Beside;
    }

    // The seconds around the moment in which something is seen.
    (float Enters, float Leaves) SecondsWith(Func<float, bool> isSeen, float from, float to)
    {
        const float step = 0.005f;
        var (enters, leaves) = (moment, moment);
        while (enters - step > from && isSeen(enters - step))
            enters -= step;
        while (leaves + step < to && isSeen(leaves + step))
            leaves += step;
        return (enters, leaves);
    }

    // Nothing of him is cut off, and his head isn't under the replay's tag.
    bool IsWhole(PersonRecorder other, float time)
    {
        var eye = EyeAt(time);
        return other
            .JointsAt(time, outline)
            .All(joint => eye.Project(joint.Position, 16 / 9f) is { X: > 0.02f and < 0.98f, Y: > 0.06f and < 0.99f, Z: > 0 });
    }

    bool IsBallSeen(float time) =>
        EyeAt(time).Project(recording.BallAt(time), 16 / 9f) is { X: > 0.03f and < 0.97f, Y: > 0.03f and < 0.97f, Z: > 0 };

    Camera EyeAt(float time)
    {
        var eye = new Camera();
        film(eye, motion.PartAt(time));
        return eye;
    }

    // Whoever would be as sharp as the subject beside it, or stick out from behind it or the wicket.
    bool IsInTheWay(PersonRecorder player)
    {
        const float step = 0.125f;
        const float behind = 1.6f; // times as far away, or he would look like a child
        const float width = 7;
        const float farBehind = 3;
        const float beside = 0.2f;
        const float besideWhenFar = 0.12f;
        const float overFace = 0.08f;
        var eye = new Camera();
        for (float part = 0; part <= 1; part += step)
        {
            film(eye, part);
            var seen = InPicture(player);
            if (seen.Z <= 0)
                continue;
            var subject = InPicture(person);
            float half = width / (2 * 16 / 9f * seen.Z * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2)));
            bool isCut = seen.X > -half && seen.X < half || seen.X > 1 - half && seen.X < 1 + half;
            float apart = seen.Z < subject.Z * farBehind ? beside : besideWhenFar;
            if (seen.Z < subject.Z * behind || isCut || MathF.Abs(seen.X - subject.X) < apart || IsCrossed())
                return true;

            // His bat lies over a face.
            bool IsCrossed()
            {
                if (!cast.HasBat(take.Angle.Subject))
                    return false;
                float time = motion.At(part);
                var bat = person.JointAt(Bone.Prop, time);
                var (from, to) = (OnScreen(bat.Position), OnScreen(bat.Carry(BatsmanBody.BatToe)));
                var face = OnScreen(player.JointAt(Bone.Head, time).Position);
                float along = Math.Clamp(Vector2.Dot(face - from, to - from) / (to - from).LengthSquared(), 0, 1);
                return Vector2.Distance(face, Vector2.Lerp(from, to, along)) < overFace;
            }

            Vector2 OnScreen(Vector3 point) => eye.Project(point, 16 / 9f) is var spot ? new(spot.X * 16 / 9f, spot.Y) : default;

            Vector3 InPicture(PersonRecorder one) => eye.Project(one.JointAt(Bone.Pelvis, motion.At(part)).Position, 16 / 9f);
        }
        return false;
    }

    // The picture's edge would go through it, or touch it. A broken one is what the take is about.
    bool IsCut(Vector3 wicket)
    {
        const float step = 0.125f;
        const float half = 2.4f; // with some air
        if (take.Moment == BallMoment.StumpHit)
            return false;
        var eye = new Camera();
        for (float part = 0; part <= 1; part += step)
        {
            film(eye, part);
            var seen = eye.Project(wicket, 16 / 9f);
            float room = half / (2 * 16 / 9f * seen.Z * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2)));
            bool isBelow = eye.Project(wicket with { Y = 0 }, 16 / 9f).Y > 1;
            if (seen.Z > 0 && (isBelow || MathF.Abs(seen.X) < room || MathF.Abs(seen.X - 1) < room))
                return true;
        }
        return false;
    }

    // Stumps would stand out from behind a man who hits, and from beside them one sees only a post.
    bool IsBehindHim(Vector3 wicket)
    {
        const float step = 0.125f;
        const float half = 3;
        const float beside = 0.94f;
        if (!IsHit || cast.IsJudged)
            return false;
        var eye = new Camera();
        for (float part = 0; part <= 1; part += step)
        {
            film(eye, part);
            var seen = eye.Project(wicket, 16 / 9f);
            var body = person.JointsAt(motion.At(part), lower).Select(joint => eye.Project(joint.Position, 16 / 9f)).ToArray();
            float room = half / (2 * 16 / 9f * seen.Z * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2)));
            bool isCovered = seen.X > body.Min(static joint => joint.X) - room && seen.X < body.Max(static joint => joint.X) + room;
            if (seen.Z > 0 && (MathF.Abs(eye.Forward.X) > beside || (seen.Z > body.Min(static joint => joint.Z) && isCovered)))
                return true;
        }
        return false;
    }

    // How many seconds one of them lasts.
    float Slowness(float time) => 1 / Math.Clamp(LeastMotion / MotionAt(time), take.SpeedAfter(time - moment, lingering), 1);

    // How fast he moves: whichever of his hands, his feet and the end of his bat is the fastest.
    float MotionAt(float time)
    {
        const float blink = 0.02f;
        return PointsAt(time - blink).Zip(PointsAt(time + blink), Vector3.Distance).Max() / (2 * blink);

        Vector3[] PointsAt(float at)
        {
            var joints = person.JointsAt(at, moving);
            return
            [
                .. joints.Select(static joint => joint.Position),
                joints[^1].Carry(cast.HasBat(take.Angle.Subject) ? BatsmanBody.BatToe : default),
            ];
        }
    }
}
