using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>
/// A scene in which people come on to the field. It begins when they are dressed. If that takes long, the curtain closes.
/// </summary>
abstract class EntranceCutScene : CutScene
{
    // How long the last scene stays in the picture before the curtain closes.
    const double CurtainAfterSeconds = 0.1;

    // How long the scene waits for its people: while somebody is being dressed, and otherwise.
    const double MostSecondsDressing = 60;
    const double MostSeconds = 5;

    Action? awaitedScene;
    Component[] awaited = [];
    double askedAt;
    bool isCovered;

    ICurtain Curtain => field ??= Require<ICurtain>();

    // In a duel whose clock is running, nobody is waited for so long.
    bool IsClockRunning => Host.Scenes.Find<IOpponentWaiting>() is { IsClockRunning: true };

    bool AreAllReady => !Host.HasWindow || Array.TrueForAll(awaited, IsReady);

    protected void WhenReady(Action begin, params Component[] people)
    {
        awaited = people;
        awaitedScene = begin;
        askedAt = Time.Wall;
        isCovered = false;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (awaitedScene is not { } begin)
            return;
        double waited = Time.Wall - askedAt;
        if (!AreAllReady && waited < (BodyLoader.Of(Host).IsBusy && !IsClockRunning ? MostSecondsDressing : MostSeconds))
        {
            Cover(waited);
            return;
        }
        awaitedScene = null;
        begin();
        if (isCovered)
            Curtain.Open();
    }

    // The people of the last scene may stay in the picture for a moment longer, but an empty field is never shown.
    void Cover(double waited)
    {
        bool isFieldEmpty = Runner.Troupe.OnStage.Count == 0;
        if (isCovered || (!isFieldEmpty && waited < CurtainAfterSeconds))
            return;
        isCovered = true;
        if (isFieldEmpty)
            Curtain.Shut();
        else
            Curtain.Close();
    }

    bool IsReady(Component man) => man.Object.Require<Actor>() is { CanBeSeen: true } actor && (actor.Held != null || man is not Batsman);
}
