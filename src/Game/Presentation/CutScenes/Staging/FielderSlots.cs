/*
 * Pairs fielders with slot numbers, from which Casting makes the names of their roles. The
 * numbering decides who is counted first, who changes places and who is left out.
 */
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Presentation.CutScenes.Scripts;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>Gives the fielders the numbers of their roles in a scene, from 1. A fielder without a number has no role.</summary>
static class FielderSlots
{
    const int BowlersSlot = 5;
    const int KeepersSlot = 11;

    public static IEnumerable<(Fielder Fielder, int Slot)> Of(List<Fielder> fielders, FielderNumbering numbering) =>
        numbering switch
        {
            FielderNumbering.CaptainFirst => InOrder(fielders.OrderBy(static fielder => !fielder.GetProfile().isCaptain)),
            FielderNumbering.Cheering => Cheering(fielders),
            FielderNumbering.Farewell => Farewell(fielders),
            _ => InOrder(fielders),
        };

    static IEnumerable<(Fielder Fielder, int Slot)> InOrder(IEnumerable<Fielder> fielders) =>
        fielders.Select(static (fielder, index) => (fielder, index + 1));

    // Whoever has the bowler's or the keeper's number changes places with him.
    static IEnumerable<(Fielder, int)> Cheering(List<Fielder> fielders)
    {
        List<Fielder> order = [.. fielders];
        Put(order.FindIndex(static fielder => fielder.IsBowler), BowlersSlot);
        // The keeper is looked for after the first exchange, since that may have moved him out of
        // slot 5. Both must be in the list, and it must reach slot 11.
        Put(order.FindIndex(static fielder => fielder.IsKeeper), KeepersSlot);
        return InOrder(order);

        void Put(int index, int slot) => (order[index], order[slot - 1]) = (order[slot - 1], order[index]);
    }

    /// <summary>
    /// The first two who remain get slots 1 and 2, the others keep theirs. With the bowler in 1 and
    /// the keeper in 11, slots 2 and 3 become 1 and 2, and 4 stays 4.
    /// </summary>
    static IEnumerable<(Fielder, int)> Farewell(List<Fielder> fielders) =>
        InOrder(fielders)
            .Where(static one => one is { Fielder: { IsBowler: false, IsKeeper: false }, Slot: not (BowlersSlot or KeepersSlot) })
            .Select(static (one, index) => index < 2 ? (one.Fielder, index + 1) : one);
}
