namespace Zorvanta.Game.Fielding;

/// <summary>The screen on which the player sets his field, as the fielding side sees it.</summary>
interface IFieldSetting
{
    /// <summary>It is open.</summary>
    bool IsActive { get; }

    /// <summary>The player places his men himself.</summary>
    bool IsManualSelection { get; }

    /// <summary>How many must and may field deep in the new over.</summary>
    void SetMinMaxOutFields(int minOutField, int maxOutField);

    void InningsReset();
}
