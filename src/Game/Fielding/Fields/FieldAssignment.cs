using System.Numerics;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>
/// Shares out the places of a new field, so that slip doesn't become long on: three short ways are better than one long one.
/// </summary>
static class FieldAssignment
{
    // Without it everybody would shuffle a little to save one man some steps.
    const float Reluctance = 500;

    /// <summary>For each man, from where he stands now, the place that he takes. There are as many places as men.</summary>
    public static Vector3[] Share(IReadOnlyList<Vector3> men, IReadOnlyList<Vector3> places)
    {
        // For every set of places, one bit each: the least that it costs to fill it with the first men, and where the last of them goes.
        var best = new (float Cost, int Place)[1 << men.Count];
        for (int set = 1; set < best.Length; set++)
        {
            var man = men[BitOperations.PopCount((uint)set) - 1];
            best[set].Cost = float.MaxValue;
            for (int place = 0; place < men.Count; place++)
            {
                if ((set & 1 << place) == 0)
                    continue;
                float cost = best[set ^ 1 << place].Cost + Cost(Vector3.Distance(man, places[place]));
                if (cost < best[set].Cost)
                    best[set] = (cost, place);
            }
        }

        var taken = new Vector3[men.Count];
        for (int man = men.Count - 1, set = best.Length - 1; man >= 0; set ^= 1 << best[set].Place, man--)
            taken[man] = places[best[set].Place];
        return taken;
    }

    static float Cost(float way) => way * (way + Reluctance);
}
