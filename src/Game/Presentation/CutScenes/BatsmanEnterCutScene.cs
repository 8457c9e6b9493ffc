using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>A new batsman walks in; in his last match the career batsman does so through a guard of honour.</summary>
sealed class BatsmanEnterCutScene : CutScene, IBatsmanEnterCutScene
{
    const float PhotoMoment = 4.5f;

    public void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player batsman, Action callback)
    {
        if (Retires(batsman.id))
        {
            TakePhotos(PhotoMoment);
            Runner.Play("RetireBatsmanEnter", callback, BatsmanOf(batsman.id));
        }
        else
            Runner.Play("BatsmanEnter", callback, BatsmanOf(batsman.id), Introduction(flag, batsman));
    }
}
