using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The common part of every toss: three people, a call, a coin, and a chain of steps that the player may hurry along.</summary>
abstract class TossView : Component, ITossScene
{
    /// <summary>Seconds for which a decision is left to be read.</summary>
    protected const float DecisionShown = 3;

    const float choosePlayUITime = 1.6f;
    const float showCoinUITime = 2.4f;

    // Seconds for which a slow machine may keep the player before the curtain.
    const float LongestWait = 90;

    bool hasBegun;
    bool isCovered;
    float waited;
    Action? next;
    DelayedCall? nextCall;

    /// <summary>What the player is asked, or told.</summary>
    public enum Panel
    {
        None,
        ChoosePlay,
        TossWon,
        OpponentBats,
        OpponentBowls,
    }

    public Panel Shown { get; protected set; }

    /// <summary>The call.</summary>
    public bool IsHeads { get; private set; }

    /// <summary>Null until the coin has fallen.</summary>
    public bool? TossWon { get; protected set; }

    internal bool HasCalled { get; private set; }

    /// <summary>The player has won and chosen: there is nothing left to say.</summary>
    internal bool HasDecided { get; private set; }

    internal bool CanSkip => next != null;

    protected MatchManager Match => field ??= Require<MatchManager>();
    protected ICommentryManager Commentary => field ??= Require<ICommentryManager>();
    ICurtain Curtain => field ??= Require<ICurtain>();
    private protected TossStage Stage => field ??= Object.Require<TossStage>();

    /// <summary>Adds the closed scene. Its camera has the last word, so add it after the others.</summary>
    public static void AddTo<TView>(SceneDirector scene)
        where TView : TossView, new()
    {
        var toss = scene.Add("toss");
        toss.IsOn = false;
        toss.Add<TView>();
        toss.Add<TossStage>();
        toss.Add<TossPanel>();
    }

    /// <summary>Its people get ready while the player still looks at something else.</summary>
    public void Expect() => Stage.Expect();

    /// <summary>Opens the scene; it begins by itself.</summary>
    public void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Begins as soon as everybody is there, or when the player won't wait for them.</summary>
    public void ShowToss()
    {
        hasBegun = true;
        Commentary.Queue(Comment.BeginToss);
        Stage.Arrive();
        Then(choosePlayUITime, ShowChoosePlayUI);
    }

    public virtual void ShowChoosePlayUI() => Shown = Panel.ChoosePlay;

    public void Heads() => Call(heads: true);

    public void Tails() => Call(heads: false);

    public void Bat() => Decide(bat: true);

    public void Bowl() => Decide(bat: false);

    /// <summary>Goes on to the next step at once. Nobody can skip his own decision.</summary>
    public void Skip()
    {
        var step = next;
        nextCall?.Cancel();
        next = null;
        step?.Invoke();
    }

    /// <summary>What the player's press does: he wants to get to what he is asked or told next.</summary>
    internal void SkipToDecision()
    {
        do Skip();
        while (CanSkip && Shown == Panel.None);
    }

    /// <summary>Back to where the match came from: nothing has been played that could be lost.</summary>
    internal void Leave()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Host.Scenes.Load(Match.Mode.NextScene);
    }

    internal abstract TossPeople ChoosePeople();

    internal virtual void Call(bool heads)
    {
        IsHeads = heads;
        HasCalled = true;
        Shown = Panel.None;
        Stage.FlickCoin();
        Then(showCoinUITime, TossCoin);
    }

    /// <summary>The player has won, and says what his side does first.</summary>
    internal virtual void Decide(bool bat)
    {
        Commentary.Queue(bat ? Comment.TossWonBatFirst : Comment.TossWonBowlFirst);
        HasDecided = true;
        Shown = Panel.None;
    }

    protected abstract void TossCoin();

    protected virtual void Finish(Team playerTeam)
    {
        Enable(false);
        Match.TossComplete(playerTeam);
    }

    protected void Then(float seconds, Action step)
    {
        next = step;
        nextCall = After(seconds, Skip);
    }

    protected override void OnCreate() => next = ShowToss;

    protected override void OnFrame()
    {
        waited += Time.WallDelta;
        if (!hasBegun && (Stage.IsReady || waited > LongestWait))
            Skip();
        if (isCovered != hasBegun)
            return;
        isCovered = !hasBegun; // or the player would look at an empty field
        if (isCovered)
            Curtain.Shut();
        else
            Curtain.Open();
    }
}
