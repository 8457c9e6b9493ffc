using System.Xml.Serialization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career.Challenges;

// The older starter's file. It is separate because tools/Challenges compiles the record without the rest of the game.
public sealed partial class ChallengeParcer
{
    public const string XML_FILE = StateFiles.Challenge;

    public string GetFilePath() => Host.Current.Data.PathOf(XML_FILE);

    /// <summary>Null if the file is missing or can't be read.</summary>
    public Challenge? LoadChallenge() => Challenge.Load(XML_FILE);

    [XmlRoot("challenge")]
    public sealed partial class Challenge : EncryptedStateFile<Challenge>;
}
