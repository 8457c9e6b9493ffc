using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The common part of both kinds of toss: a chain of steps that the player can skip.</summary>
abstract class TossSequence : Component, ITossScene
{
    /// <summary>How long a decision can be read.</summary>
    protected const float DecisionSeconds = 3;

    // The seconds from the greeting until the player is asked to call, and from his call until the coin has fallen.
    const float choosePlayUITime = 1.6f;
    const float showCoinUITime = 2.4f;

    // How long a slow machine may keep the player waiting before the closed curtain.
    const float LongestWaitSeconds = 90;

    bool hasBegun;
    bool isCovered;
    float waited;

    // The next step. Null while the player is asked something.
    Action? next;
    DelayedCall? nextCall;

    /// <summary>What the player is asked or told.</summary>
    public enum Panel
    {
        None,
        ChoosePlay,
        TossWon,
        OpponentBats,
        OpponentBowls,
    }

    public Panel Shown { get; protected set; }

    /// <summary>Whether heads was called.</summary>
    public bool IsHeads { get; private set; }

    /// <summary>Null until the coin has fallen.</summary>
    public bool? TossWon { get; protected set; }

    internal bool HasCalled { get; private set; }

    /// <summary>Whether the player has won the toss and chosen.</summary>
    internal bool HasDecided { get; private set; }

    internal bool CanSkip => next != null;

    protected MatchManager Match => field ??= Require<MatchManager>();
    protected ICommentator Commentary => field ??= Require<ICommentator>();
    ICurtain Curtain => field ??= Require<ICurtain>();
    private protected TossStage Stage => field ??= Object.Require<TossStage>();

    /// <summary>Adds the toss, switched off. It has to be added last, so that its camera overrides the others.</summary>
    public static void AddTo<TToss>(SceneDirector scene)
        where TToss : TossSequence, new()
    {
        var toss = scene.Add("toss");
        toss.IsOn = false;
        toss.Add<TToss>();
        toss.Add<TossStage>();
        toss.Add<TossPanel>();
    }

    public void Expect() => Stage.Expect();

    public void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Begins as soon as everybody is there, or when the player skips the wait.</summary>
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

    /// <summary>Goes on to the next step at once. A question to the player can't be skipped.</summary>
    public void Skip()
    {
        var step = next;
        nextCall?.Cancel();
        next = null;
        step?.Invoke();
    }

    /// <summary>Skips to the next question or news for the player.</summary>
    internal void SkipToDecision()
    {
        do Skip();
        while (CanSkip && Shown == Panel.None);
    }

    /// <summary>Goes back to where the match was set up. Nothing has been played that could be lost.</summary>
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
        if (!hasBegun && (Stage.IsReady || waited > LongestWaitSeconds))
            Skip();
        if (isCovered != hasBegun)
            return;
        isCovered = !hasBegun; // The curtain hides the empty field until the toss begins.
        if (isCovered)
            Curtain.Shut();
        else
            Curtain.Open();
    }
}
