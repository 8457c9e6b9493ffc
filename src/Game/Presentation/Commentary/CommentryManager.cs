using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>The commentator. He says one line at a time, in the language and at the volume of the settings.</summary>
sealed class CommentryManager : Component, ICommentator
{
    const float HindiPitch = 0.9f;
    const float CutOffSeconds = 0.08f;

    // When a new line interrupts him, he still finishes the old one if no more than this is left of it.
    const float LastWordsSeconds = 1.7f;

    readonly Queue<(Comment Line, double Due)> playList = [];
    Dictionary<int, string> audioClips = [];
    Comment lastPlayedComment = Comment.Salutation;
    Voice voice;
    bool isHindi;

    public bool IsPlaying => Host.Audio.IsPlaying(voice);

    bool WantsHindi => Host.Preferences.Get(GameData.PREFS_COMMENTARY_LANG, GameData.COMM_ENGLISH) == GameData.COMM_HINDI;

    float Volume => Host.Preferences.Get(GameData.PREFS_COMM_VOL, 1f);

    public static IReadOnlyList<int> GetCommentNumber(Comment comment) => CommentaryClips.Of(comment);

    /// <summary>
    /// Changes to the chosen language. Its sounds are listed but not loaded, because all of them would fill half a gigabyte.
    /// </summary>
    public void Initialize()
    {
        isHindi = WantsHindi;
        string audioPath = isHindi ? @"sounds\commentary\hindi\" : @"sounds\commentary\english\";
        audioClips = CommentaryClips.All.ToDictionary(static number => number, number => audioPath + number);
        playList.Clear();
    }

    public void Play(Comment comment)
    {
        playList.Clear();
        if (!IsOfToss(comment) && Host.Audio.SecondsLeft(voice) > LastWordsSeconds)
            Host.Audio.Stop(voice, CutOffSeconds);
        Queue(comment);
    }

    /// <summary>Says these lines after what is being said. He never says the same thing twice in a row.</summary>
    public void Queue(params Comment[] comments)
    {
        if (comments[^1] == lastPlayedComment && lastPlayedComment != Comment.Salutation)
            return;
        lastPlayedComment = comments[^1];
        foreach (var comment in comments)
            playList.Enqueue((comment, Host.Time.Wall + CommentDelay.Before(comment)));
    }

    public void SetVolume(float vol)
    {
        Host.Preferences.Set(GameData.PREFS_COMM_VOL, vol);
        Host.Audio.SetVolume(voice, vol);
    }

    protected override void OnCreate()
    {
        SetVolume(Volume);
        Initialize();
    }

    protected override void OnFrame()
    {
        // the settings can be changed during a pause
        if (WantsHindi != isHindi)
            Initialize();
        Host.Audio.SetVolume(voice, Volume);

        // a silent commentator isn't played at all, because the crowd would get quieter for him
        if (IsPlaying || !playList.TryPeek(out var next) || Host.Time.Wall < next.Due)
            return;
        playList.Dequeue();
        if (Volume > 0)
            Say(next.Line);
    }

    // At the toss, captains and host let each other finish, however fast the player goes through it.
    static bool IsOfToss(Comment line) => line is (>= Comment.P_CallTails and <= Comment.ResultIsHeads) or Comment.H_TossWin;

    void Say(Comment line)
    {
        string clip = audioClips[LooksRandom.AnyOf(GetCommentNumber(line))];
        voice = Host.Audio.Play(clip, SoundGroup.Commentary, Volume, isHindi ? HindiPitch : 1);
    }

    protected override void OnSwitchedOff() => Host.Audio.Stop(voice, CutOffSeconds);
}
