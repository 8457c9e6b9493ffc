namespace Zorvanta.Game.Fielding;

/// <summary>The screen on which the player sets his field, as the fielding side sees it.</summary>
interface IFieldSetting
{
    bool IsActive { get; }

    bool IsManualSelection { get; }

    /// <summary>Sets how many fielders must and may stand deep in the new over.</summary>
    void SetMinMaxOutFields(int minOutField, int maxOutField);

    void InningsReset();
}
