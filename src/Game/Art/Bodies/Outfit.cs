namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a person is dressed for: the field, the crease, behind the stumps, a ceremony, the bench, or life at home.</summary>
public enum Outfit
{
    Fielder,
    Batsman,
    Keeper,
    Jacket,

    /// <summary>A shirt like the players', over plain trousers and black shoes.</summary>
    Umpire,
    Tracksuit,

    /// <summary>A shirt with a collar and no prints.</summary>
    Casual,

    /// <summary>A top with a round neck and no prints.</summary>
    Tunic,
}
