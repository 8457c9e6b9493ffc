namespace Zorvanta.Game.Art.Bodies;

/// <summary>What is on a person's head.</summary>
public enum Headgear
{
    None,
    Cap,
    SunHat,
    Helmet,
    KeeperHelmet,
}
