namespace Zorvanta.Game.Presentation;

public partial class BatsmanExitCutScene
{
    /// <summary>How a dismissed batsman takes it.</summary>
    public enum BatsmanMood
    {
        Shame,
        Frustrated,
        Proud,
    }
}
