using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Finds how one hand holds a handle: how far round it the hand sits, and where the elbow goes, so that wrist and forearm
/// strain least. It goes on from the frame before, because a hand doesn't jump round a handle.
/// </summary>
sealed class GripFinder(Limb arm)
{
    // A handle lies across the palm at a slant; this much the wrist can close and open it.
    const float Closest = 52 * Angles.Degree,
        Widest = 112 * Angles.Degree;

    // A hand further round the handle than this would hold it the wrong way.
    const float FarRound = 60;

    // In degrees: the hand round the handle from behind the blade's face, and the elbow round the arm from where it hangs.
    (float Round, float Elbow) now,
        before;
    Vector3 elbowNow,
        elbowBefore;
    bool begun;

    /// <summary>Keeps what was found for this frame as the start for the next.</summary>
    public void Keep()
    {
        begun = true;
        (before, elbowBefore) = (now, elbowNow);
    }

    public void LetGo() => begun = false;

    /// <returns>The way the hand points from the wrist, and the way the elbow points.</returns>
    public (Vector3 Hand, Vector3 Elbow) Find(Vector3 shoulder, Vector3 wrist, Vector3 blade, Vector3 face, Vector3 hanging)
    {
        var hold = new Hold(arm, shoulder, wrist, blade, Angles.Across(face, blade), hanging);
        if (begun)
            before.Elbow = hold.ElbowAngle(elbowBefore);
        var best = begun ? before : (0, 0);
        var least = hold.Strain(best, best, begun);
        if (!begun)
        {
            for (var round = -150; round <= 180; round += 30)
            for (var elbow = -60; elbow <= 60; elbow += 30)
                Try((round, elbow));
        }
        for (var step = 12f; step > 0.4f; step /= 2)
        {
            Try((best.Round + step, best.Elbow));
            Try((best.Round - step, best.Elbow));
            Try((best.Round, best.Elbow + step));
            Try((best.Round, best.Elbow - step));
        }
        now = best;
        var ways = hold.Ways(best);
        elbowNow = ways.Elbow;
        return ways;

        void Try((float, float) guess)
        {
            var strain = hold.Strain(guess, before, begun);
            if (strain < least)
                (least, best) = (strain, guess);
        }
    }

    readonly struct Hold
    {
        readonly Vector3 blade,
            face,
            side,
            way,
            hanging,
            aside,
            elbowRoot,
            wrist;
        readonly float bow;

        public Hold(Limb arm, Vector3 shoulder, Vector3 wrist, Vector3 blade, Vector3 face, Vector3 hanging)
        {
            (this.blade, this.face, this.wrist) = (blade, face, wrist);
            side = Vector3.Cross(blade, face);
            way = Vector3.Normalize(wrist - shoulder);
            this.hanging = Angles.Across(hanging, way);
            aside = Vector3.Cross(way, this.hanging);
            (var along, bow) = arm.Hinge(Vector3.Distance(wrist, shoulder));
            elbowRoot = shoulder + way * along;
        }

        public float ElbowAngle(Vector3 elbow) => MathF.Atan2(Vector3.Dot(elbow, aside), Vector3.Dot(elbow, hanging)) / Angles.Degree;

        public (Vector3 Hand, Vector3 Elbow) Ways((float Round, float Elbow) hold)
        {
            var (sin, cos) = MathF.SinCos(hold.Elbow * Angles.Degree);
            var elbow = hanging * cos + aside * sin;
            (sin, cos) = MathF.SinCos(hold.Round * Angles.Degree);
            var push = face * cos + side * sin;
            var forearm = Vector3.Normalize(wrist - elbowRoot - elbow * bow);
            var slant = MathF.Atan2(Vector3.Dot(forearm, push), Vector3.Dot(forearm, blade));
            (sin, cos) = MathF.SinCos(Math.Clamp(slant, Closest, Widest));
            return (push * sin + blade * cos, elbow);
        }

        public float Strain((float Round, float Elbow) hold, (float Round, float Elbow) before, bool begun)
        {
            var (hand, elbow) = Ways(hold);
            var forearm = Vector3.Normalize(wrist - elbowRoot - elbow * bow);
            var bend = MathF.Acos(Math.Clamp(Vector3.Dot(hand, forearm), -1, 1)) / Angles.Degree;
            var (straight, thumb) = (Angles.Across(-elbow, forearm), Angles.Across(blade, hand));
            var twist = MathF.Atan2(Vector3.Dot(Vector3.Cross(straight, thumb), forearm), Vector3.Dot(straight, thumb)) / Angles.Degree;
            var strain =
                Square(bend / 40)
                + Square(twist / 55)
                + Square(hold.Elbow / 45)
                + Square(hold.Round / 80)
                + Square(MathF.Max(0, MathF.Abs(hold.Round) - FarRound) / 10);
            strain += Square(MathF.Max(0, MathF.Abs(twist) - 80) / 12) + Square(MathF.Max(0, bend - 50) / 5);
            return begun ? strain + Square((hold.Round - before.Round) / 10) + Square((hold.Elbow - before.Elbow) / 14) : strain;
        }

        static float Square(float value) => value * value;
    }
}
