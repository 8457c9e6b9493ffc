using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>
/// A scene in which people come in. It begins when they are dressed and the batsmen hold their bats; whoever has to wait long for that
/// looks at the curtain.
/// </summary>
abstract class EntranceCutScene : CutScene
{
    // Seconds that it waits for them: before the last scene's picture, and at most while somebody is being dressed or nobody is.
    const double Soon = 0.1;
    const double LongPatience = 60;
    const double Patience = 5;

    Action? enter;
    Component[] awaited = [];
    double asked;
    bool isCovered;

    ICurtain Curtain => field ??= Require<ICurtain>();

    // A duel isn't lost by dressing.
    bool IsClockRunning => Host.Scenes.Find<IOpponentWaiting>() is { IsClockRunning: true };

    bool AreReady => !Host.HasWindow || Array.TrueForAll(awaited, IsReady);

    protected void WhenReady(Action begin, params Component[] people)
    {
        awaited = people;
        enter = begin;
        asked = Time.Wall;
        isCovered = false;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (enter is not { } begin)
            return;
        double waited = Time.Wall - asked;
        if (!AreReady && waited < (BodyLoader.Of(Host).IsBusy && !IsClockRunning ? LongPatience : Patience))
        {
            Cover(waited);
            return;
        }
        enter = null;
        begin();
        if (isCovered)
            Curtain.Open();
    }

    // The people of the last scene may be looked at for a moment longer, but not an empty field.
    void Cover(double waited)
    {
        bool isFieldEmpty = Runner.Troupe.OnStage.Count == 0;
        if (isCovered || (!isFieldEmpty && waited < Soon))
            return;
        isCovered = true;
        if (isFieldEmpty)
            Curtain.Shut();
        else
            Curtain.Close();
    }

    bool IsReady(Component man) => man.Object.Require<Actor>() is { CanBeSeen: true } actor && (actor.Held != null || man is not Batsman);
}
