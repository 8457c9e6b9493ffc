using System.Numerics;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>Decides who takes which place of a new field. Three short ways are better than one long one.</summary>
static class FieldAssignment
{
    // What each move costs besides its length. Otherwise everybody would shuffle a little to save one fielder some steps.
    const float CostOfMoving = 500;

    /// <summary>Returns the place that each fielder takes, given where he stands now. There must be as many places as fielders.</summary>
    public static Vector3[] Share(IReadOnlyList<Vector3> men, IReadOnlyList<Vector3> places)
    {
        // for each set of places, one bit a place: the least cost of filling it with the first fielders, and the place of the last of them
        var best = new (float Cost, int Place)[1 << men.Count];
        for (int set = 1; set < best.Length; set++)
        {
            var man = men[BitOperations.PopCount((uint)set) - 1];
            best[set].Cost = float.MaxValue;
            for (int place = 0; place < men.Count; place++)
            {
                if ((set & (1 << place)) == 0)
                    continue;
                float cost = best[set ^ (1 << place)].Cost + Cost(Vector3.Distance(man, places[place]));
                if (cost < best[set].Cost)
                    best[set] = (cost, place);
            }
        }

        var taken = new Vector3[men.Count];
        int left = best.Length - 1;
        for (int man = men.Count - 1; man >= 0; man--)
        {
            int place = best[left].Place;
            taken[man] = places[place];
            left ^= 1 << place;
        }
        return taken;
    }

    static float Cost(float way) => way * (way + CostOfMoving);
}
