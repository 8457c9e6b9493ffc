using System.Text;
using System.Xml;
using System.Xml.Serialization;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>
/// The seconds from the start of each shot's motion until the bat meets the ball. The trainer measures them for the shipped table.
/// </summary>
public static class BatsmanShotAnimationsXML
{
    public const string XML_FILE_NAME = "batting_animations";
    public const string XML_FILE = XML_FILE_NAME + ".xml";

    [XmlRoot("batting_shot_animations")]
    public sealed class ShotDetails
    {
        [XmlArrayItem("shot")]
        public List<Shot> shots { get; set; } = [];

        public record struct Shot(string animation_name, float shot_frame_time);
    }

    public static ShotDetails? LoadShotDetails(Host host)
    {
        try
        {
            using var reader = XmlReader.Create(host.Assets.Find(XML_FILE_NAME) ?? throw new FileNotFoundException(XML_FILE));
            return (ShotDetails?)new XmlSerializer(typeof(ShotDetails)).Deserialize(reader);
        }
        catch (Exception failure) when (failure is IOException or InvalidOperationException)
        {
            host.Log.Warn("File Load Exception:" + failure.Message);
            return null;
        }
    }

    /// <summary>The shipped times for each motion. It is empty when the table can't be read.</summary>
    public static Dictionary<string, float> LoadShotTimings(Host host)
    {
        Dictionary<string, float> timings = [];
        foreach (var shot in LoadShotDetails(host)?.shots ?? [])
            timings[shot.animation_name] = shot.shot_frame_time;
        return timings;
    }

    public static void SaveShotDetails(Host host, ShotDetails shotDetails)
    {
        using var bytes = new MemoryStream();
        using (var writer = XmlWriter.Create(bytes, new() { Indent = true, Encoding = new UTF8Encoding(false) }))
            new XmlSerializer(typeof(ShotDetails)).Serialize(writer, shotDetails, new([XmlQualifiedName.Empty]));
        host.Data.Write(XML_FILE, bytes.ToArray());
    }
}
