using System.Diagnostics;
using System.Globalization;

namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>Saves clips as OGG Vorbis through the program "oggenc" (package vorbis-tools).</summary>
static class OggFile
{
    /// <summary>Speech needs one channel and half the rate.</summary>
    public static void SaveSpeech(Clip clip, string path) => Save(clip, path, 1, "--downmix", "--resample", "22050");

    public static void Save(Clip clip, string path, double quality, params string[] options)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // A fixed serial number: the same recipe gives the same file, byte for byte.
        string[] arguments = ["-Q", "-s", "1", "-q", quality.ToString(CultureInfo.InvariantCulture), .. options, "-o", path, "-"];
        using Process encoder = Process.Start(new ProcessStartInfo("oggenc", arguments) { RedirectStandardInput = true })!;
        using (var input = new BinaryWriter(encoder.StandardInput.BaseStream))
            WriteWave(input, clip);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0)
            throw new InvalidOperationException($"oggenc could not write {path}");
    }

    static void WriteWave(BinaryWriter writer, Clip clip)
    {
        const short channels = 2;
        const short bytesPerSample = 2;
        int size = clip.Length * channels * bytesPerSample;
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write(channels);
        writer.Write(Clip.Rate);
        writer.Write(Clip.Rate * channels * bytesPerSample);
        writer.Write((short)(channels * bytesPerSample));
        writer.Write((short)(bytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(size);
        for (int i = 0; i < clip.Length; i++)
        {
            writer.Write(ToShort(clip.Left[i]));
            writer.Write(ToShort(clip.Right[i]));
        }
    }

    static short ToShort(float sample) => (short)Math.Round(Math.Clamp(sample, -1f, 1f) * short.MaxValue);
}
