using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Shows and hides the people on the field, the light, and the screens of play.</summary>
sealed class MatchView(MatchEngine engine) : EnginePart(engine)
{
    public bool IsGameUIShown { get; private set; }

    /// <summary>Shows or hides the screens that belong to a ball in play.</summary>
    public void EnableGameUI(bool enable)
    {
        IsGameUIShown = enable;
        Scorer.ShowScorePanel(enable);
        Mode.GameUIShown(enable);
    }

    public void EnableGameScene(bool enable)
    {
        Host.View.IsLive = true; // The match goes on, even if nobody is on the field.
        Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        EnableGroundCharacters(enable);
        if (enable)
            Participants.Sounds.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
        SetMatchLighting(false);
    }

    public void HideAllGroundCharacters() => EnableGroundCharacters(false);

    public void ShowAllGroundCharacters() => EnableGroundCharacters(true);

    public void SetMatchLighting(bool isRainLight)
    {
        Participants.Stadium.SetMatchLighting(Setup.MatchTime, isRainLight);
    }

    public void SetOverCastSkybox(int matchTime)
    {
        if (matchTime is GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST)
            Participants.Stadium.SetSkybox(matchTime);
    }

    /// <summary>Pauses when the player goes to another program, so that no ball is played without him.</summary>
    public void PauseIfPlaying()
    {
        bool isPlaying = IsGameUIShown && Progress.Status == GameStatus.GameStarted && !Mode.IsLive;
        if (isPlaying && !Curtain.IsCurtainEventLive && !Screens.IsPanelOpen && !Screens.IsPauseOpen)
            Screens.OpenPause();
    }

    /// <summary>
    /// For a player who left during a replay: the match pauses before the next ball. If the computer plays for him, it goes on.
    /// </summary>
    public void AwaitPlayer()
    {
        if (Engine.InningsStart.IsAutoPlay)
            return;
        PauseIfPlaying();
        Host.IsLeftAlone = !Screens.IsPauseOpen;
    }

    void EnableGroundCharacters(bool enable)
    {
        Batting.Enable(enable);
        Bowling.Enable(enable);
        Fielding.Enable(enable);
        Umpires.Enable(enable);
        Stumps.Enable(enable);
    }
}
