using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>
/// What a newcomer has learned. A hint comes twice at most, and not again once he has done by himself what it asks for. Who switches
/// the hints on again begins anew.
/// </summary>
sealed class Lessons : Component
{
    const int Times = 2;

    public bool IsDue(Lesson lesson) => Host.Preferences.GetList(GameData.PREFS_TUTORIALS_LEARNED).Count(lesson.ToString().Equals) < Times;

    /// <summary>He was told, or has managed it once.</summary>
    public void Count(Lesson lesson) =>
        Host.Preferences.SetList(
            GameData.PREFS_TUTORIALS_LEARNED,
            [.. Host.Preferences.GetList(GameData.PREFS_TUTORIALS_LEARNED), lesson.ToString()]
        );

    /// <summary>He can do it.</summary>
    public void Finish(Lesson lesson)
    {
        while (IsDue(lesson))
            Count(lesson);
    }

    public void BeginAnew() => Host.Preferences.SetList(GameData.PREFS_TUTORIALS_LEARNED, []);
}
