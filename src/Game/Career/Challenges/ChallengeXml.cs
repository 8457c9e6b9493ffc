using System.Globalization;
using System.Reflection;
using System.Xml;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>Challenges as XML, with one element for each field of the record, under the field's name. None may be missing.</summary>
static class ChallengeXml
{
    const string One = "challenge";
    const string List = "challenges";

    static readonly FieldInfo[] fields = [.. typeof(ChallengeParcer.Challenge).GetFields().OrderBy(static field => field.MetadataToken)];

    public static XmlDocument DocumentOf(ChallengeParcer.Challenge challenge)
    {
        var document = new XmlDocument();
        document.AppendChild(ElementOf(document, challenge));
        return document;
    }

    public static XmlDocument ListOf(IEnumerable<ChallengeParcer.Challenge> challenges)
    {
        var document = new XmlDocument();
        var list = document.AppendChild(document.CreateElement(List))!;
        foreach (var (index, challenge) in challenges.Index())
        {
            var element = ElementOf(document, challenge);
            element.SetAttribute("id", $"{index + 1}");
            list.AppendChild(element);
        }
        return document;
    }

    /// <summary>The chosen challenge, with its mode in lower case; null if the document is of another kind.</summary>
    /// <exception cref="FormatException">A field is missing, or isn't a number.</exception>
    public static ChallengeParcer.Challenge? ReadOne(XmlDocument document)
    {
        if (document[One] is not { } element)
            return null;
        var challenge = Read(element);
        challenge.challenge_mode = challenge.challenge_mode.ToLowerInvariant();
        return challenge;
    }

    /// <summary>By id, in the order of the document, with their modes in capitals.</summary>
    /// <exception cref="FormatException">A field is missing or isn't a number, or an id occurs twice.</exception>
    public static OrderedDictionary<int, ChallengeParcer.Challenge> ReadList(XmlDocument document)
    {
        var challenges = new OrderedDictionary<int, ChallengeParcer.Challenge>();
        foreach (var element in document[List]?.ChildNodes.OfType<XmlElement>() ?? [])
        {
            var challenge = Read(element);
            challenge.challenge_mode = challenge.challenge_mode.ToUpperInvariant();
            if (!challenges.TryAdd((int)Parse(element.GetAttribute("id"), typeof(int)), challenge))
                throw new FormatException($"Two challenges have the id {element.GetAttribute("id")}.");
        }
        return challenges;
    }

    static XmlElement ElementOf(XmlDocument document, ChallengeParcer.Challenge challenge)
    {
        var element = document.CreateElement(One);
        foreach (var field in fields)
            element.AppendChild(document.CreateElement(field.Name))!.InnerText = Convert.ToString(
                field.GetValue(challenge),
                CultureInfo.InvariantCulture
            )!;
        element[nameof(challenge.challenge_mode)]!.InnerText = challenge.challenge_mode.ToLowerInvariant();
        return element;
    }

    static ChallengeParcer.Challenge Read(XmlElement element)
    {
        var challenge = new ChallengeParcer.Challenge();
        foreach (var field in fields)
        {
            string text = element[field.Name]?.InnerText ?? throw new FormatException($"A challenge has no {field.Name}.");

            // Every text that isn't about the task is an id.
            bool isId = !field.Name.StartsWith(One, StringComparison.Ordinal);
            field.SetValue(challenge, Parse(isId ? text.ToUpperInvariant() : text, field.FieldType));
        }
        return challenge;
    }

    static object Parse(string text, Type type)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (OverflowException e)
        {
            throw new FormatException($"{text} is too large.", e);
        }
    }
}
