using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Opens a mode: the stored match format decides which set-up scene comes next.</summary>
sealed class TeamLoading : Component, ILoadingPage
{
    static readonly Dictionary<int, string> setUps = new(
        Competition.All.Select(static competition => KeyValuePair.Create(competition.Format, competition.SetUpScene))
    )
    {
        [GameData.CHALLENGES] = SceneNames.Challenges,
        [GameData.NET_PRACTICE] = SceneNames.Nets,
        [GameData.LIVE_EVENTS] = SceneNames.Events,
        [GameData.MY_CAREER_MATCH] = SceneNames.MyCareer,
        [GameData.MULTIPLAYER_SCORE] = SceneNames.Duel,
    };

    /// <summary>A format without a set-up of its own becomes a quick match.</summary>
    public static string SceneOf(int format) => setUps.GetValueOrDefault(format, SceneNames.QuickMatch);

    /// <summary>Whether the game is built with this mode.</summary>
    public static bool CanEnter(Host host, int format) => host.Scenes.Knows(SceneOf(format));

    public static void Enter(Host host, int format)
    {
        MatchSetup.Choose(host.Preferences, format: format);
        host.Scenes.Load(SceneNames.LoadingTeams);
    }

    protected override void OnStart() => Host.Scenes.Load(SceneOf(MatchSetup.FormatIn(Host.Preferences)));

    // Only seen if the mode has something to prepare.
    protected override void OnShow(Ui ui)
    {
        ui.Ground(Tone.Raised);
        LoadingPanel.Show(ui, Host.Scenes.Coming?.Progress ?? 0, Host.Scenes.Coming?.Making ?? "");
    }
}
