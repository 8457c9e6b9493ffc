/*
 * Tells a half century from a full one for this cut scene.
 */
namespace Zorvanta.Game.Presentation;

public partial class BatsmanShowOffCutScene
{
    public enum Century
    {
        Half,
        Full,
    }
}
