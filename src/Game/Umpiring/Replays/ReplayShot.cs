using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A take of one recorded ball: what it shows when, and from which side.</summary>
sealed class ReplayShot
{
    // Nothing that is shown is shorter than this, in seconds of the recording.
    const float Shortest = 0.2f;

    // By how many looks its side is chosen, or how many seconds lie between them when only a part will be shown.
    const int Looks = 12;
    const float Gap = 0.04f;

    // Seconds around the moment in which the ball should be seen, and those in which the picture is as wide as that needs.
    const float Hit = 0.06f;
    const float AtHit = 0.015f;

    // What is worth nothing still lasts so long, against what is worth all. The moment itself lasts longer yet, and some seconds share in that.
    const float Passing = 0.12f;
    const float Longer = 8;
    const float Around = 0.035f;

    // A take that is as good as this lasts as long as it may; the worst one a part of that.
    const float Good = 0.5f;
    const float LeastShare = 0.4f;

    // A man who has just hit the ball is more of a sight than one who walks away: by so much less is the last look worth.
    const float Fading = 0.5f;
    const float Dull = 0.2f;

    readonly ReplayTake take;
    readonly ReplayCast cast;
    readonly Recording recording;
    readonly PersonRecorder person;
    readonly float moment;
    readonly float first;
    readonly float last;
    readonly SlowMotion motion;
    readonly ReplayCamera camera;
    readonly HashSet<PersonRecorder> leftOut;
    readonly bool isClose;

    /// <param name="knownSides">From where the takes before it were filmed.</param>
    public ReplayShot(ReplayTake take, ReplayCast cast, Recording recording, float moment, IReadOnlyList<float> knownSides)
    {
        this.take = take;
        this.cast = cast;
        this.recording = recording;
        this.moment = moment;
        person = cast.FaceOf(take.Angle.Subject);

        last = MathF.Min(moment + take.After, recording.End);
        first = MathF.Min(moment - take.Before, last - Shortest);

        // A striker who is already on his way tells nothing of his hit.
        bool chooses = take.Length > 0 && take.Angle.Subject == ReplaySubject.Striker;
        while (chooses && last - first > take.Length + Gap && cast.IsRunning(ReplaySubject.Striker, last))
            last -= Gap;
        float gap = take.Length == 0 ? (last - first) / (Looks - 1) : Gap;
        int length = take.Length == 0 ? Looks : (int)(MathF.Min(take.Length, last - first) / gap) + 1;
        var path = FindPath(gap, length, knownSides);
        float from = first + path.Start * gap;
        motion = new(from, from + (length - 1) * gap, time => Weight(time) * (Passing + MathF.Pow(path.WorthAt((time - from) / gap), 2)));
        Share = take.Share * Math.Clamp(path.Worth / Good, LeastShare, 1);
        Sides = [path.FirstSide, path.LastSide];

        isClose =
            take.Angle.IsClose
            && Enumerable.Range(0, Looks).All(look => cast.CanBeClose(take.Angle.Subject, motion.At(look / (Looks - 1f))));

        var flight = (recording.BallAt(moment + 0.2f) - recording.BallAt(moment + 0.02f)) with { Y = 0 };
        camera = new(take.Angle, path, SpotsAt, flight == default ? default : Vector3.Normalize(flight));
        leftOut = [.. recording.Players.Where(player => player != person && IsInTheWay(player))];
    }

    /// <summary>How much of the replay's length it gets, against the others: the better the picture, the more.</summary>
    public float Share { get; }

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <summary>From where it begins and ends, in degrees as seen from its subject.</summary>
    public float[] Sides { get; }

    /// <summary>Whether that is what the take is about; then the ball must be in the picture.</summary>
    public bool IsAtMoment => MathF.Abs(Shown - moment) < 0.01f;

    /// <param name="part">How much of it is over.</param>
    public void Film(Camera eye, float part)
    {
        Shown = motion.At(part);
        camera.Film(eye, part);
        recording.ClearView(leftOut.Contains);
    }

    ViewPath FindPath(float gap, int length, IReadOnlyList<float> knownSides)
    {
        var subject = take.Angle.Subject;
        int count = take.Length == 0 ? length : (int)((last - first) / gap) + 1;
        var times = Enumerable.Range(0, count).Select(i => first + i * gap).ToArray();
        Silhouette[] looks = [.. times.Select(LookAt)];
        var view = new BestView(looks, [.. times.Select((time, i) => Weight(time) * Telling(looks[i]))])
        {
            Place = cast.SpotsOf(subject, moment, isClose: false)[0].Place,
            Light = recording.Light,
            KnownSides = knownSides,
            Near = cast.SideOf(subject),
        };
        return view.Find(length);

        // Where it may choose, it doesn't choose somebody who only stands there.
        float Telling(Silhouette look) => take.Length == 0 ? 1 : float.Lerp(Dull, 1, look.Liveliness);

        Silhouette LookAt(float time) => new(person, time, cast.HasBat(subject), IsNearMoment(time, Hit) ? recording.BallAt(time) : null);
    }

    // All that has to be in the picture after a part of the take.
    List<Spot> SpotsAt(float part)
    {
        float time = motion.At(part);
        var spots = cast.SpotsOf(take.Angle.Subject, time, isClose);
        if (IsNearMoment(time, AtHit))
            spots.Add(new(recording.BallAt(time), 1));
        return spots;
    }

    // Whoever would be as sharp as the subject beside it, or stick out from behind it or the wicket.
    bool IsInTheWay(PersonRecorder player)
    {
        const float step = 0.125f;
        const float beside = 0.09f;
        var eye = new Camera();
        for (float part = 0; part <= 1; part += step)
        {
            camera.Film(eye, part);
            var seen = InPicture(player);
            var subject = InPicture(person);
            if (seen.Z > 0 && (seen.Z < eye.BlurBeyond || MathF.Abs(seen.X - subject.X) < beside))
                return true;

            Vector3 InPicture(PersonRecorder one) => eye.Project(one.JointAt(Bone.Pelvis, motion.At(part)).Position, 16 / 9f);
        }
        return false;
    }

    bool IsNearMoment(float time, float seconds) => take.Before >= 0 && MathF.Abs(time - moment) < seconds;

    float Weight(float time)
    {
        float off = (time - moment - take.Still.GetValueOrDefault()) / Around;
        float still = take.Still == null ? 1 : 1 + Longer / (1 + off * off);
        return take.Length == 0 ? still : still * (1 - Fading * (time - first) / (last - first));
    }
}
