namespace Zorvanta.Platform.Scenes;

/// <summary>One bar for things that are made at the same time. Each has an equal share of it.</summary>
/// <param name="whole">Null if nobody wants to know.</param>
public sealed class JointProgress(IProgress<float>? whole, int count)
{
    readonly float[] shares = new float[count];
    int begun;

    /// <summary>Begins one of them. It may tell how far it is, and has its whole share when it is done.</summary>
    public async Task Begin(Func<IProgress<float>, Task> make)
    {
        var part = new Part(this, Interlocked.Increment(ref begun) - 1);
        await make(part).ConfigureAwait(false);
        part.Report(1);
    }

    void Note(int index, float share)
    {
        lock (shares)
        {
            shares[index] = share;
            whole?.Report(shares.Average());
        }
    }

    sealed class Part(JointProgress joint, int index) : IProgress<float>
    {
        public void Report(float value) => joint.Note(index, value);
    }
}
