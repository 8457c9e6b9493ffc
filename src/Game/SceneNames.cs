namespace Zorvanta.Game;

/// <summary>The scenes that others open by name.</summary>
public static class SceneNames
{
    public const string Start = "SceneStart", Splash = "SceneSplash1", Title = "SceneTitle", Login = "SceneLogin";
    public const string LoadingMatch = "SceneLoadingMatch", Match = "GameScene";
}
