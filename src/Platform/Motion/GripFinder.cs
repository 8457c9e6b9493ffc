using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Finds how one hand holds a handle at one moment, close to the plan for the whole motion.</summary>
static class GripFinder
{
    // A grip costs the square of this for every degree away from the plan.
    const float CostPerDegree = 1 / 24f;

    public static Grip.Hold Find(in Grip grip, (float Round, Vector3 Elbow) planned)
    {
        var axis = grip.ArmDirection;
        var (round, angle, least, best) = (planned.Round, 0f, float.MaxValue, default(Grip.Hold));
        Try(grip, round, angle);
        for (var step = 8f; step > 0.4f; step /= 2)
        {
            Try(grip, round + step, angle);
            Try(grip, round - step, angle);
            Try(grip, round, angle + step);
            Try(grip, round, angle - step);
        }
        return best;

        void Try(in Grip grip, float newRound, float newAngle)
        {
            var towards = Vector3.Transform(planned.Elbow, Quaternion.CreateFromAxisAngle(axis, newAngle * Angles.RadiansPerDegree));
            var hold = grip.At(newRound, towards);
            var (turned, swung) = ((newRound - planned.Round) * CostPerDegree, newAngle * CostPerDegree);
            var strain = grip.Strain(newRound, hold) + turned * turned + swung * swung;
            if (strain < least)
            {
                least = strain;
                round = newRound;
                angle = newAngle;
                best = hold;
            }
        }
    }
}
