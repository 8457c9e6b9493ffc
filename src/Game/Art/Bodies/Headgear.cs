/*
 * Tells BrimShade how to darken a face; None leaves it unshaded.
 */
namespace Zorvanta.Game.Art.Bodies;

public enum Headgear
{
    None,
    Cap,
    SunHat,
    Helmet,
    KeeperHelmet,
}
