/*
 * Records signals, comments and celebrations in the order they come, so that a test can check
 * afterwards what a match would have shown and said. Nothing takes time: signals and celebrations
 * call back before they return, whatever the delay.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in for the umpire, the commentators and the celebrations. Everything is over at once, and is written down.</summary>
sealed class Onlookers : Component, IUmpire, ICommentator, IBatsmanShowOffCutScene, IBowlerShowOffCutScene
{
    public List<Umpire.Signal> Signals { get; } = [];
    public List<Comment> Comments { get; } = [];
    public List<string> Celebrations { get; } = [];

    public Vector3 LookTarget => default;

    public void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals)
    {
        // Writing comes before the callback, because the callback may lead to further signals; the
        // list would otherwise be out of order.
        Signals.AddRange(signals);
        callback();
    }

    public void Play(Comment comment) => Comments.Add(comment);

    public void Queue(params Comment[] comments) => Comments.AddRange(comments);

    public void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback)
    {
        // The entry joins the kind of century and the runs on the card, so a test can compare both
        // as one text.
        Celebrations.Add($"{century} {card.runs}");
        callback();
    }

    public void StartBowlerShowOffScene(Action callback)
    {
        Celebrations.Add("Hat-trick");
        callback();
    }
}
