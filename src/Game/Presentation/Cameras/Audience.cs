using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Everybody sees the same match. This answers those who still ask.</summary>
readonly struct Audience
{
    public bool OnlyWatches => false;

    public static Audience? Of(SceneDirector _) => null;
}
