using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A take of one recorded ball: what it shows when, and from which side.</summary>
sealed class ReplayShot
{
    // Where a recording ends too soon, a take still has so many of its seconds. A ball that crosses the picture may take less.
    const float Shortest = 0.2f;
    const float ShortestFlight = BladeContact.Lying + 0.006f;

    // A hit is seen for so many seconds, even if he runs at once.
    const float AfterHit = 0.06f;

    // By how many looks its side is chosen, or how many seconds lie between them when only a part will be shown.
    const int Looks = 16;
    const float Gap = 0.04f;

    // Seconds around the moment in which the picture is as wide as the ball needs.
    const float AtHit = 0.015f;

    // A ball that comes to the bat or leaves it is seen while it is so near.
    const float NearBat = 10;

    // What is worth nothing still lasts so long, against what is worth all. The moment itself lasts longer yet, and some seconds share in that.
    const float Passing = 0.06f;
    const float Longer = 1.5f;
    const float Around = 0.035f;

    // A take that is as good as this lasts as long as it may; the worst one a part of that.
    const float Good = 0.3f;
    const float LeastShare = 0.4f;

    // A man who has just hit the ball is more of a sight than one who walks away: by so much less is the last look worth.
    const float Fading = 0.5f;
    const float Dull = 0.05f;

    // Who celebrates or minds stands near the middle, as a share of how far aside a striker stands.
    const float FaceAside = 0.35f;

    // A ball that is so far beside him on the whole has all the room that there is.
    const float Beside = 8;

    // Who is farther away than this may be brought into the picture.
    const float Near = 60;

    // What he is worth without others behind him: that matters less for a face.
    const float Reacting = 0.55f;
    const float Acting = 0.45f;

    // A bat that he holds far out doesn't leave him large enough for a portrait: what is left of its worth.
    const float Lost = 0.2f;

    // How high the camera is for somebody who is shown whole after all.
    const float Low = 4;

    // Bat and ball meet within a blink, and that is what everybody wants to see. What is left of a second in which they are far apart.
    const float Apart = 0.02f;

    // A ball on the blade is more of a sight than one that leaves it, and that one than one that comes.
    const float Leaving = 0.2f;
    const float Coming = 0.1f;

    // However near he is filmed, a bat that meets the ball lower than this brings his legs into the picture.
    const float Belt = 8;

    // Two who race for a wicket have so much room beyond it, against how far it is from them: nothing breaks at the picture's edge.
    const float BeyondWicket = 0.35f;

    // Where the stumps of somebody who is bowled fly, from the middle of his wicket on.
    static readonly Vector3 flying = new(0, 5, 5);

    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];
    static readonly Bone[] feet = [Bone.LeftFoot, Bone.RightFoot];
    static readonly Bone[] outline = [Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];

    readonly ReplayTake take;
    readonly ReplayCast cast;
    readonly Recording recording;
    readonly PersonRecorder person;
    readonly float moment;
    readonly float first;
    readonly float last;
    readonly HashSet<PersonRecorder> company;
    readonly HashSet<Vector3> cutWickets;
    readonly StagedPlace? guest;
    SlowMotion motion = null!;
    ReplayCamera camera = null!;
    bool isClose;
    bool isSmall;

    /// <param name="knownSides">From where the takes before it were filmed.</param>
    public ReplayShot(ReplayTake take, ReplayCast cast, Recording recording, float moment, IReadOnlyList<float> knownSides)
    {
        this.take = take;
        this.cast = cast;
        this.recording = recording;
        this.moment = moment;
        person = cast.FaceOf(take.Angle.Subject);

        last = MathF.Min(moment + take.After, recording.End);
        first = MathF.Min(moment - take.Before, last - MathF.Min(take.Before + take.After, Shortest));

        // A striker who is already on his way tells nothing of his hit.
        float least = take.Length > 0 ? take.Length : take.Before + AfterHit;
        bool isOfStriker = take.Angle.Subject == ReplaySubject.Striker;
        while (isOfStriker && last - first > least + Gap && cast.IsRunning(ReplaySubject.Striker, last))
            last -= Gap;
        float gap = take.Length == 0 ? (last - first) / (Looks - 1) : Gap;
        int length = take.Length == 0 ? Looks : (int)(MathF.Min(take.Length, last - first) / gap) + 1;
        var path = FindPath(gap, length, knownSides);
        Sides = [path.FirstSide, path.LastSide];

        float from = first + path.Start * gap;
        Plan(from, from + (length - 1) * gap);
        var rival = cast.RivalOf(take.Angle.Subject);
        if (take.FollowsBall)
            PlanWhile(IsBallSeen, ShortestFlight);
        else if (rival != null)
            PlanWhile(time => IsWhole(rival, time), ShortestFlight);
        Worth = Enumerable
            .Range(0, Looks)
            .Select(look => motion.At(look / (Looks - 1f)))
            .Average(time => path.WorthAt((time - from) / gap));
        if (isSmall)
            Worth *= Lost;
        Share = take.Share * Math.Clamp(Worth / Good, LeastShare, 1);
        guest = HasGuest ? GuestIn(EyeAt(motion.At(0.5f))) : null;
        company = HasGuest ? [cast.Striker] : [.. cast.CompanyOf(person).Where(other => other == rival || !IsInTheWay(other))];
        cutWickets = [.. recording.Wickets.Where(wicket => IsCut(wicket) || IsBetweenFeet(wicket))];

        void PlanWhile(Func<float, bool> isSeen, float shortest)
        {
            var (enters, leaves) = SecondsWith(isSeen, from, from + (length - 1) * gap, shortest);
            Plan(enters, leaves);
        }

        void Plan(float start, float end)
        {
            motion = new(start, end, time =>
                Weight(time) * (IsHit ? 1 : Passing + MathF.Pow(path.WorthAt((time - from) / gap) / path.Worths.Max(), IsBroken ? 2 : 3))
            );
            isClose =
                take.Angle.IsClose
                && Enumerable.Range(0, Looks).All(look => cast.CanBeClose(take.Angle.Subject, motion.At(look / (Looks - 1f))));
            camera = new(take.Angle, path, SpotsAt, Room(path.FirstSide), isClose);
            if (!take.Angle.IsClose || isClose && !(IsHit ? ShowsThighs() : camera.IsLoose))
                return;
            isSmall = isClose && !IsHit;
            isClose = false;
            camera = new(take.Angle, path with { Height = Low }, SpotsAt, Room(path.FirstSide), isClose);
        }
    }

    /// <summary>How much of the replay's length it gets, against the others: the better the picture, the more.</summary>
    public float Share { get; }

    /// <summary>How good a picture it makes, between 0 and 1.</summary>
    public float Worth { get; }

    /// <summary>Whether it stays, however poor it is.</summary>
    public bool IsNeeded => take.IsNeeded;

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <summary>From where it begins and ends, in degrees as seen from its subject.</summary>
    public float[] Sides { get; }

    // Whether it shows bat and ball.
    bool IsHit => take.Moment == BallMoment.AtBat && take.Before >= 0;

    // Whether it shows a wicket that breaks.
    bool IsBroken => take.Moment == BallMoment.StumpHit && take.Before >= 0;

    bool HasGuest =>
        take.HasGuest
        && Vector3.Distance(cast.Striker.JointAt(Bone.Pelvis, moment).Position, person.JointAt(Bone.Pelvis, moment).Position) > Near;

    /// <summary>Whether that is what the take is about; then the ball must be in the picture.</summary>
    public bool IsAtMoment => MathF.Abs(Shown - moment) < 0.01f;

    /// <summary>Where the ball is then.</summary>
    public Vector3 Ball => recording.BallAt(Shown);

    /// <summary>Where a joint of the man whom it shows is then.</summary>
    public Vector3 JointOfSubject(Bone bone) => person.JointAt(bone, Shown).Position;

    /// <param name="part">How much of it is over.</param>
    public void Film(Camera eye, float part)
    {
        Shown = motion.At(part);
        camera.Film(eye, part);
        cast.Striker.Staged = guest;
        recording.ClearView(other => other != person && !company.Contains(other), cutWickets.Contains);
    }

    ViewPath FindPath(float gap, int length, IReadOnlyList<float> knownSides)
    {
        var subject = take.Angle.Subject;
        int count = take.Length == 0 ? length : (int)((last - first) / gap) + 1;
        var times = Enumerable.Range(0, count).Select(i => first + i * gap).ToArray();
        Silhouette[] looks = [.. times.Select(LookAt)];
        var rival = cast.RivalOf(subject);
        var view = new BestView(looks, [.. times.Select((time, i) => Weight(time) * Telling(looks[i]))])
        {
            Place = cast.SpotsOf(subject, moment, isClose: false)[0].Place,
            Heights = take.Angle.Heights,
            Away = take.Angle.Away,
            Company = [.. cast.CompanyOf(person).Select(other => other.JointAt(Bone.Pelvis, moment).Position)],
            Rival = rival?.JointAt(Bone.Pelvis, moment).Position,
            RivalLater = rival?.JointAt(Bone.Pelvis, last).Position,
            RivalFacing = rival?.JointAt(Bone.Chest, moment).Forward ?? default,
            Prize = cast.Wicket,
            HasPrize = IsBroken,
            Light = recording.Light,
            KnownSides = knownSides,
            Near = cast.SideOf(take),
            Alone =
                take.Before < 0 ? Reacting
                : IsHit && knownSides.Count > 0 ? 1 // once they have been seen with him, he is enough
                : Acting,
        };
        var path = view.Find(length);
        return path with { Worths = [.. path.Worths.Select((worth, look) => worth * MathF.Cbrt(Telling(looks[path.Start + look])))] };

        // Where it may choose, it doesn't choose somebody who only stands there.
        float Telling(Silhouette look) => take.Length == 0 ? 1 : float.Lerp(Dull, 1, look.Liveliness);

        Silhouette LookAt(float time) =>
            new(person, time, cast.HasBat(subject), take.Before >= 0 ? Event(time) : null)
            {
                ShowsLegs = !take.Angle.IsClose || IsHit && recording.BallAt(moment).Y < Belt,
                IsStroke = subject == ReplaySubject.Striker,
            };

        Vector3 Event(float time) => take.Moment == BallMoment.StumpHit && time > moment ? cast.Wicket : recording.BallAt(time);
    }

    // All that has to be in the picture after a part of the take.
    List<Spot> SpotsAt(float part)
    {
        float time = motion.At(part);
        var spots = cast.SpotsOf(take.Angle.Subject, time, isClose);
        if (take.Before >= 0 && (MathF.Abs(time - moment) < AtHit || IsNearBat(time)))
            spots.Add(new(recording.BallAt(time), 1));
        if (IsBroken && take.Angle.Subject is ReplaySubject.Striker or ReplaySubject.Wicket)
            spots.Add(new(cast.Wicket + flying with { Z = MathF.CopySign(flying.Z, cast.Wicket.Z) }, 1));
        if (IsBroken && cast.RivalOf(take.Angle.Subject) is { } rival)
        {
            var between = Vector3.Lerp(spots[0].Place, rival.JointAt(Bone.Pelvis, time).Position, 0.5f);
            spots.Add(new(cast.Wicket + BeyondWicket * (cast.Wicket - between), 0));
        }
        return spots;
    }

    bool IsNearBat(float time) =>
        take.Moment == BallMoment.AtBat && Vector3.Distance(recording.BallAt(time), person.JointAt(Bone.Pelvis, time).Position) < NearBat;

    // Where there should be room beside him: where the ball is; and where he celebrates or minds, where others are behind him.
    Vector3 Room(float side)
    {
        var place = person.JointAt(Bone.Pelvis, motion.At(0.5f)).Position;
        if (IsBroken)
            return WicketBeside();
        if (take.Before >= 0)
            return Enumerable.Range(0, Looks).Select(look => BallBeside(motion.At(look / (Looks - 1f)))).Aggregate(Vector3.Add) / Looks;
        var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(side));
        var right = Vector3.Cross(way, Vector3.UnitY);
        if (HasGuest)
            return GuestSide(right) * right;
        float company = cast.CompanyOf(person).Sum(other => SizeOnTheRight(other.JointAt(Bone.Pelvis, moment).Position - place));
        return MathF.CopySign(FaceAside, company) * right;

        // Man and wicket share the picture, and the wicket is nearer to its middle.
        Vector3 WicketBeside()
        {
            var rival = cast.RivalOf(take.Angle.Subject)?.JointAt(Bone.Pelvis, moment).Position ?? place;
            return (cast.Wicket - (place + rival) / 2) / Beside;
        }

        Vector3 BallBeside(float time) => (recording.BallAt(time) - person.JointAt(Bone.Pelvis, time).Position) / Beside;

        float SizeOnTheRight(Vector3 off) => Vector3.Dot(off, way) < 0 ? Vector3.Dot(off, right) / off.LengthSquared() : 0;
    }

    // On the side where his arms leave more room.
    float GuestSide(Vector3 right)
    {
        float time = motion.At(0.5f);
        var place = person.JointAt(Bone.Pelvis, time).Position;
        return -MathF.Sign(person.JointsAt(time, hands).Sum(hand => Vector3.Dot(hand.Position - place, right)));
    }

    // The striker, behind the other's shoulder.
    StagedPlace GuestIn(Camera eye) =>
        StagedPlace.Behind(person.JointAt(Bone.Head, motion.At(0.5f)).Position, eye, GuestSide(eye.Right), isClose);

    // A bat that comes towards the eye reaches far down in the picture, and his legs would be cut off.
    bool ShowsThighs()
    {
        const float belt = 0.8f;
        var eye = new Camera();
        return Enumerable.Range(0, Looks).Any(look => HeightAt(look / (Looks - 1f)) < belt);

        float HeightAt(float part)
        {
            camera.Film(eye, part);
            return eye.Project(person.JointAt(Bone.Pelvis, motion.At(part)).Position, 16 / 9f).Y;
        }
    }

    // The seconds around the moment in which something is seen.
    (float Enters, float Leaves) SecondsWith(Func<float, bool> isSeen, float from, float to, float shortest)
    {
        const float step = 0.005f;
        var (enters, leaves) = (moment, moment);
        while (enters - step > from && isSeen(enters - step))
            enters -= step;
        while (leaves + step < to && isSeen(leaves + step))
            leaves += step;
        float missing = MathF.Max(shortest - (leaves - enters), 0) / 2;
        return (enters - missing, leaves + missing);
    }

    bool IsBallSeen(float time) =>
        EyeAt(time).Project(recording.BallAt(time), 16 / 9f) is { X: > 0.04f and < 0.96f, Y: > 0.05f and < 0.95f, Z: > 4 };

    // Nothing of him is cut off, and his head isn't under the replay's tag.
    bool IsWhole(PersonRecorder other, float time)
    {
        var eye = EyeAt(time);
        return other
            .JointsAt(time, outline)
            .All(joint => eye.Project(joint.Position, 16 / 9f) is { X: > 0.02f and < 0.98f, Y: > 0.06f and < 0.99f, Z: > 0 });
    }

    Camera EyeAt(float time)
    {
        var eye = new Camera();
        camera.Film(eye, motion.PartAt(time));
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
            camera.Film(eye, part);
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
            camera.Film(eye, part);
            var seen = eye.Project(wicket, 16 / 9f);
            float room = half / (2 * 16 / 9f * seen.Z * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2)));
            bool isBelow = eye.Project(wicket with { Y = 0 }, 16 / 9f).Y > 1;
            if (seen.Z > 0 && (isBelow || MathF.Abs(seen.X) < room || MathF.Abs(seen.X - 1) < room))
                return true;
        }
        return false;
    }

    // Stumps would stand out from between the legs of a man who hits.
    bool IsBetweenFeet(Vector3 wicket)
    {
        const float step = 0.125f;
        if (!IsHit || cast.IsJudged)
            return false;
        var eye = new Camera();
        for (float part = 0; part <= 1; part += step)
        {
            camera.Film(eye, part);
            var seen = eye.Project(wicket, 16 / 9f);
            var steps = person.JointsAt(motion.At(part), feet).Select(foot => eye.Project(foot.Position, 16 / 9f)).ToArray();
            if (seen.Z > steps.Min(static foot => foot.Z) && (seen.X > steps[0].X) != (seen.X > steps[1].X))
                return true;
        }
        return false;
    }

    float Weight(float time)
    {
        float off = (time - moment - take.Still.GetValueOrDefault()) / Around;
        float near = 1 / (1 + off * off);
        float still = take.Still == null ? 1 : 1 + Longer * near;
        float nearest =
            time < moment ? Coming
            : time > moment + BladeContact.Lying ? Leaving
            : 1;
        float met = IsHit ? float.Lerp(Apart, 1, cast.MeetingAt(time)) * nearest : 1;
        return met * (take.Length == 0 ? still : still * (1 - Fading * (time - first) / (last - first)));
    }
}
