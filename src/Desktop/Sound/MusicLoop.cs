/*
 * Opens a music file on a worker thread and hands it to the shared MusicFeeder, which keeps it
 * supplied between Play and Stop. Callers wait for IsReady before using the rest, since reading
 * the result earlier would block them.
 */
using Raylib_cs;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Desktop.Sound;

/// <summary>A long sound that goes round without a seam and is read while it plays.</summary>
sealed class MusicLoop(string file, MusicFeeder feeder) : Playback
{
    readonly Task<Music> opening = Task.Run(() => Raylib.LoadMusicStream(file));
    bool isPlaying;

    public override bool IsReady => opening.IsCompleted;

    public override bool IsValid => Raylib.IsMusicValid(opening.Result);

    public override bool IsPlaying => isPlaying;

    public override void Play(SoundTone tone)
    {
        Change(tone);
        feeder.Start(this, opening.Result);
        isPlaying = true;
    }

    public override void Change(SoundTone tone)
    {
        Raylib.SetMusicVolume(opening.Result, VolumeOf(tone));
        Raylib.SetMusicPitch(opening.Result, tone.Pitch);
        Raylib.SetMusicPan(opening.Result, PanOf(tone));
    }

    public override void Stop()
    {
        // The feeder must let go first, because its thread would otherwise go on updating a stream
        // that is unloaded below.
        if (isPlaying)
            feeder.Stop(this);
        isPlaying = false;
        // A file still being opened is unloaded once it arrives, so Stop never waits.
        if (opening.IsCompleted)
            Raylib.UnloadMusicStream(opening.Result);
        else
            opening.ContinueWith(static late => Raylib.UnloadMusicStream(late.Result));
    }
}
