namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The scenes around the play in which the batsmen have a part.</summary>
public enum BattingScene
{
    BatsmenEntry,
    BatsmanEnter,
    RetireBatsmanEnter,

    /// <summary>The partner's part when a retiring player walks in.</summary>
    NonRetireBatsmanEnter,
    BatsmanExitShame,
    BatsmanExitFrustrated,
    BatsmanExitProud,
    RetireBatsmanExit,
    BatsmenExitNeutral,
    MatchWon,
    MatchLost,
    StrikerRelaxing,
    BatsmenDiscussion,
    StrikerOut,
    StrikerReactingToSledging,
    BatsmanHalfCentury,
    BatsmanFullCentury,

    /// <summary>Both wait while a decision is reviewed.</summary>
    DRS,

    /// <summary>The striker asks for the review.</summary>
    AppealDRS,
}
