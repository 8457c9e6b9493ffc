namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a person is dressed for.</summary>
public enum Outfit
{
    Fielder,
    Batsman,
    Keeper,
    Jacket,

    /// <summary>A shirt like the cricketers', over plain trousers and black shoes.</summary>
    Umpire,
    Tracksuit,

    Casual,

    Tunic,
}
