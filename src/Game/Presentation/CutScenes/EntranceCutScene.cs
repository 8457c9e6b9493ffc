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
    // How long the last picture stays before the curtain closes. Then how long to wait for the people: while somebody is being dressed, and
    // otherwise.
    const double CurtainAfterSeconds = 0.1;
    const double MostSecondsDressing = 60;
    const double MostSeconds = 5;

    Action? enter;
    Component[] awaited = [];
    double asked;
    bool isCovered;

    ICurtain Curtain => field ??= Require<ICurtain>();

    // In a duel whose clock is running, nobody is waited for so long.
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
        if (!AreReady && waited < (BodyLoader.Of(Host).IsBusy && !IsClockRunning ? MostSecondsDressing : MostSeconds))
        {
            Cover(waited);
            return;
        }
        enter = null;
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
