using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Pause;

/// <summary>The pause: the game stands still while it is open.</summary>
public sealed partial class PauseMenu : Component
{
    MatchManager match = null!;
    SettingsUIManager settings = null!;
    AutoScoreMenu autoScoreMenu = null!;
    XMLGamePlayers.Team team1,
        team2;

    public bool IsOpen { get; private set; }

    /// <summary>The player has handed his side to the computer.</summary>
    public bool IsAutoPlaySelected { get; private set; }

    public bool CanAutoPlay { get; private set; }
    public bool CanAutoScore { get; private set; }

    /// <summary>There is a match to save.</summary>
    public bool CanSave => match.CurrentGameStatus == MatchManager.GameStatus.GameStarted;

    /// <summary>Challenges have no cards to look at.</summary>
    public bool HasCards => match.Mode.ShowsCards;

    public bool IsOfferActive => autoScoreMenu.IsActive();

    /// <summary>The side that bats comes first.</summary>
    public TeamLine Team1 { get; private set; }

    public TeamLine Team2 { get; private set; }
    public string Difficulty { get; private set; } = "";
    public Rgba DifficultyColor { get; private set; } = GameData.COLOR_GREEN;

    public void SetTeams(XMLGamePlayers.Team batting, XMLGamePlayers.Team bowling) => (team1, team2) = (batting, bowling);

    public void Show(bool show)
    {
        IsOpen = show;
        if (show)
            Time.Hold(this);
        else
            Time.LetGo(this);
        match.EnableGameUI(!show);
        if (!show)
            return;
        SetDifficulty();
        SetTeamScores();
        CanAutoScore = !match.IsAutoScoreQueued && IsAutoScoreAllowed();
    }

    public void Resume() => Show(false);

    /// <summary>The match begins anew; what was saved of it is gone.</summary>
    public void Restart()
    {
        match.ClearMatchState();
        Leave(SceneNames.Match);
    }

    public void SaveAndExit()
    {
        Time.LetGo(this);
        match.SaveMatchAndExit();
    }

    /// <summary>Shows a team's card, and comes back.</summary>
    public void ShowScoreBoard(string teamId) => Look(() => match.ShowScoreBoard(teamId, () => Show(true)));

    public void ShowBowlerViewer(string teamId) => Look(() => match.ShowBowlerViewer(teamId, () => Show(true)));

    public void ShowTeam1ScoreBoard() => ShowScoreBoard(team1.id);

    public void ShowTeam2ScoreBoard() => ShowScoreBoard(team2.id);

    public void ShowTeam1BowlerViewer() => ShowBowlerViewer(team1.id);

    public void ShowTeam2BowlerViewer() => ShowBowlerViewer(team2.id);

    public void AutoPlay()
    {
        if (!CanAutoPlay)
            return;
        IsAutoPlaySelected = !IsAutoPlaySelected;
        match.PlayerAutoPlay(IsAutoPlaySelected);
    }

    /// <summary>A side changes hands only between a ball's passing the striker and the next ball.</summary>
    public void EnableAutoPlay(bool enable) => CanAutoPlay = enable;

    public void ResetAutoPlay() => IsAutoPlaySelected = false;

    public void OnAutoScore()
    {
        if (!CanAutoScore)
            return;
        // The offer holds the game before the pause lets go: the ball must not fly on in between.
        autoScoreMenu.Show(true);
        Show(false);
    }

    public void ShowSettingsPopup() => settings.Open();

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        settings = SettingsUIManager.AddTo(Host.Scenes, isGameScene: true);
        autoScoreMenu = Host.Scenes.Find<AutoScoreMenu>() ?? Object.Add<AutoScoreMenu>();
    }

    bool IsAutoScoreAllowed() => match.Mode.AllowsAutoScore && team1.teamType != "COF" && team2.teamType != "COF" && !match.Weather.IsBad;

    void SetDifficulty()
    {
        int difficulty = Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_EASY);
        if (difficulty is < GameData.DIFF_EASY or > GameData.DIFF_HARD)
            return;
        Difficulty = $"DIFFICULTY LEVEL: {GameData.DIFFICULTY_NAMES[difficulty - 1]}";
        DifficultyColor = difficulty switch
        {
            GameData.DIFF_EASY => GameData.COLOR_GREEN,
            GameData.DIFF_MEDIUM => GameData.COLOR_ORANGE,
            _ => GameData.COLOR_RED,
        };
    }

    void SetTeamScores()
    {
        bool isChase = match.GetCurrentInnings() == MatchManager.Innings.Second;
        Team1 = new(team1.name, team1.flag, match.GetBattingTeamScoreText());
        Team2 = new(team2.name, team2.flag, isChase ? match.GetBowlingTeamScoreText() : "0/0");
    }

    // The game stays held while the player looks at something else.
    void Look(Action show)
    {
        IsOpen = false;
        show();
    }

    void Leave(string scene)
    {
        Time.LetGo(this);
        Host.Scenes.Load(scene);
    }
}
