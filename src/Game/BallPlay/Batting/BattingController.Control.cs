/*
 * Settles which batsmen play by themselves, through the `IsAutoPlay` flag of each one's AI.
 * `SetControlType` writes both flags, and `ConfigureAIPartner` then turns on the partner's, so it
 * has to come second.
 */
namespace Zorvanta.Game.BallPlay.Batting;

// Who plays the batsmen: the player, the computer, or one each.
public sealed partial class BattingController
{
    ControlType controlType;
    Mode mode = Mode.Partnership;
    int playerControlledBatsmanId = -1;

    /// <summary>The computer's men are quicker on their feet.</summary>
    public void SetControlType(ControlType controlType)
    {
        this.controlType = controlType;
        // Any type other than `Manual` counts as the computer, for both men at once.
        bool isComputer = batsman1.AI.IsAutoPlay = batsman2.AI.IsAutoPlay = controlType != ControlType.Manual;
        batsman1.SetRunningAndDiveSpeed(isComputer ? 55 : 48, isComputer ? 60 : 55);
        batsman2.SetRunningAndDiveSpeed(isComputer ? 55 : 50, isComputer ? 60 : 55);
    }

    public void SetMode(Mode mode)
    {
        this.mode = mode;
        if (mode == Mode.AIPartner)
            plan.UpdatePredictionResults();
    }

    /// <summary>
    /// Switches a flag on but never off, and changes neither man if the id belongs to neither.
    /// </summary>
    public void ConfigureAIPartner(int playerControlledBatsmanId)
    {
        this.playerControlledBatsmanId = playerControlledBatsmanId;
        if (striker.Id == playerControlledBatsmanId)
            nonStriker.AI.IsAutoPlay = true;
        else if (nonStriker.Id == playerControlledBatsmanId)
            striker.AI.IsAutoPlay = true;
    }

    /// <summary>
    /// Without a match the comparison of null with true gives false.
    /// </summary>
    public bool IsStreetMatch() => match?.IsStreetMatch() == true;

    public void ImproveStrikerConfidence(Batsman batsman) => confidence.IncrementBatsmanConfidence(batsman);

    public float GetCurBatsmanConfidence() => confidence.GetStrikerConfidence();

    public void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Shadows fall by themselves, as the light has them.</summary>
    public void SetShadows() { }
}
