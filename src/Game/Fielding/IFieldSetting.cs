namespace Zorvanta.Game.Fielding;

/// <summary>The screen on which the player sets his field, as the fielding side sees it.</summary>
interface IFieldSetting
{
    bool IsActive { get; }

    bool IsManualSelection { get; }

    void SetMinMaxOutFields(int minOutField, int maxOutField);

    void InningsReset();
}
