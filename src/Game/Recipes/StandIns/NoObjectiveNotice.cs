/*
 * Lets code announce career objectives without checking for a display: colour and text are simply
 * dropped.
 */
using Zorvanta.Game.Career;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where nothing is shown.</summary>
sealed class NoObjectiveNotice : Component, IMyCareerObjNotification
{
    public void SetColor(byte r, byte g, byte b, byte a) { }

    public void ShowObjectiveNotification(string text) { }
}
