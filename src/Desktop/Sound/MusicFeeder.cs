using Raylib_cs;

namespace Zorvanta.Desktop.Sound;

/// <summary>
/// Keeps music supplied from a thread of its own: it plays on while a scene is built, or while somebody holds the window by its frame.
/// </summary>
sealed class MusicFeeder : IDisposable
{
    /// <summary>Two such portions, a third of a second together, are always ahead.</summary>
    const int SamplesInPortion = 8192;

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(20);

    readonly Dictionary<MusicLoop, Music> playing = [];
    readonly Lock gate = new();
    readonly ManualResetEventSlim isOver = new();
    readonly Thread thread;

    public MusicFeeder()
    {
        Raylib.SetAudioStreamBufferSizeDefault(SamplesInPortion);
        thread = new Thread(Feed) { Name = "Music", IsBackground = true };
        thread.Start();
    }

    public void Start(MusicLoop loop, Music music)
    {
        lock (gate)
        {
            playing[loop] = music;
            Raylib.PlayMusicStream(music);
            Raylib.UpdateMusicStream(music);
        }
    }

    public void Stop(MusicLoop loop)
    {
        lock (gate)
            if (playing.Remove(loop, out var music))
                Raylib.StopMusicStream(music);
    }

    public void Dispose()
    {
        isOver.Set();
        thread.Join();
        isOver.Dispose();
    }

    void Feed()
    {
        while (!isOver.Wait(pause))
            lock (gate)
                foreach (var music in playing.Values)
                    Raylib.UpdateMusicStream(music);
    }
}
