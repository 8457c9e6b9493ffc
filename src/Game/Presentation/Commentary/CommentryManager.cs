using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>The commentator: says one line at a time from a queue, in the language and at the volume of the settings.</summary>
sealed class CommentryManager : Component, ICommentryManager
{
    const float HindiPitch = 0.9f;
    const float CutOffSeconds = 0.08f;

    // He finishes a sentence that has no more seconds left than this, whatever interrupts him.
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

    /// <summary>Takes up the chosen language. Its clips are only named here: decoded, they would fill half a gigabyte.</summary>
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

    /// <summary>A list that ends as the last one did is dropped whole: he doesn't say the same thing twice running.</summary>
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
        // The settings can be changed in the pause.
        if (WantsHindi != isHindi)
            Initialize();
        Host.Audio.SetVolume(voice, Volume);

        // A commentator who is turned off doesn't make the crowd step back either.
        if (IsPlaying || !playList.TryPeek(out var next) || Host.Time.Wall < next.Due)
            return;
        playList.Dequeue();
        if (Volume > 0)
            Say(next.Line);
    }

    // The captains and the host let each other finish, however quickly the player leads through the toss.
    static bool IsOfToss(Comment line) => line is (>= Comment.P_CallTails and <= Comment.ResultIsHeads) or Comment.H_TossWin;

    void Say(Comment line)
    {
        string clip = audioClips[LooksRandom.AnyOf(GetCommentNumber(line))];
        voice = Host.Audio.Play(clip, SoundGroup.Commentary, Volume, isHindi ? HindiPitch : 1);
    }

    protected override void OnSwitchedOff() => Host.Audio.Stop(voice, CutOffSeconds);
}
