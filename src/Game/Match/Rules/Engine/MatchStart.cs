using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>From the creation of the match scene to the toss.</summary>
sealed class MatchStart(MatchEngine engine) : EnginePart(engine)
{
    // The scene settles behind the curtain meanwhile.
    const float CurtainSeconds = 3;

    /// <summary>Loads what the other components of the scene need when they start.</summary>
    public void Prepare()
    {
        if (Engine.HasBeachRules)
            BeachProfile.Apply(Preferences);
        // Writes the usual format down if none was chosen, because matches are saved under the stored one.
        MatchSetup.Choose(Preferences, format: Setup.Format);
        Squads.LoadAllPlayers();
        if (WhyTeamsCannotPlay() == null)
            Mode.SeatPlayers();
        Engine.Setup = MatchSetup.Read(Host.Preferences);
    }

    public void Begin()
    {
        Curtain.Shut();
        LoadMatchSetting();
        Host.Time.PlayScale = Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Participants.Sounds.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
        Engine.After(CurtainSeconds, ChooseStart);
    }

    public void LoadMatchSetting()
    {
        Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
        if (Preferences.Get(GameData.PREFS_RENTED_STADIUM, "") == ChosenGround.Id(Preferences))
            Preferences.Set(GameData.PREFS_RENTED_STADIUM, ""); // The rent was for one match.
        Adopt(MatchSetup.Read(Host.Preferences));
    }

    /// <summary>Makes this the set-up of the match, and works out the bowlers' quota.</summary>
    public void Adopt(MatchSetup setup)
    {
        Engine.Setup = setup;
        MatchSetup.Choose(Preferences, overs: setup.TotalOvers, matchTime: setup.MatchTime);
        Scorer.SetMaxBowlerOvers(Bowling.SetMatchOvers(setup.TotalOvers));
    }

    /// <summary>The intro ends in <see cref="StartGame"/> or in <see cref="EnableTossScene"/>.</summary>
    public void ShowIntro()
    {
        Engine.View.EnableGameScene(false);
        Stumps.Enable(true);
        CutScenes.Intro.Enable(true);
        CutScenes.Intro.StartCamAnim();
        if (!ChosenGround.IsBeach(Preferences)) // Its toss was played before the match.
            CutScenes.Toss.Expect();
    }

    /// <summary>Begins a match without a toss. The player's side was chosen before it.</summary>
    public void StartGame()
    {
        Engine.View.EnableGameScene(true);
        CutScenes.Intro.Enable(false);
        Mode.StartInnings(Setup.PlayerBatsFirst ? Team.Batting : Team.Bowling, Innings.First);
    }

    public void EnableTossScene()
    {
        Host.Time.Scale = 1;
        CutScenes.Intro.Enable(false);
        Engine.View.SetMatchLighting(false);
        CutScenes.Toss.Enable(true);
    }

    public void CallOff(string reason)
    {
        Host.Log.Warn($"The match is called off. {reason}");
        Engine.View.HideAllGroundCharacters();
        Curtain.Open();
        MessageBox.Warn(Host, "NO MATCH", reason, () => Host.Scenes.Load(SceneNames.LoadingHome), ok: "HOME");
    }

    void ChooseStart()
    {
        if (WhyTeamsCannotPlay() is { } reason)
        {
            Engine.Resume.DropUnplayable();
            CallOff(reason);
        }
        else
            Mode.StartMatch();
    }

    string? WhyTeamsCannotPlay()
    {
        var (mine, theirs) = (Squads.GetMyCurrentTeam(), Squads.GetMyOpponentTeam());
        if (mine.players is not { Count: > 0 } || theirs.players is not { Count: > 0 })
            return "One of the teams can't field an eleven. Please choose the teams again.";
        return mine.id == theirs.id ? "A team can't play against itself. Please choose the teams again." : null;
    }
}
