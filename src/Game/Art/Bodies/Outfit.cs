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

    Casual,

    Tunic,
}
