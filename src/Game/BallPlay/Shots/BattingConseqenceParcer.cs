using System.Globalization;
using System.Xml;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;
using static Zorvanta.Game.BallPlay.Shots.ShotTableWords;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The shot table. It gives the outcome of a shot for each kind of bowling, direction, length of the ball and timing.</summary>
sealed class BattingConseqenceParcer(Host host)
{
    /// <summary>A range of swipe angles, with the outcomes of its shots along the ground and in the air.</summary>
    readonly record struct Shot(float fromAngle, float toAngle, Outcomes stroke, Outcomes loft);

    sealed class Outcomes : Dictionary<(BallLength, ActionTime), StrikeController.Result>;

    readonly Dictionary<BowlingType, List<Shot>> results = [];

    public void Initialize()
    {
        results.Clear();
        var document = new XmlDocument();
        if (new EncryptedDataFile(XML_FILE).LoadXMLFromAssest(document))
            ReadXml(document, MatchSetup.Read(host.Preferences).DifficultyName);
        else
            host.Log.Warn("There is no shot table: every shot will be a block.");
    }

    /// <summary>The outcome of a shot. The angle is that of the swipe, and the timing is one of the four in the table.</summary>
    public StrikeController.Result GetStrikeResult(
        BowlingType bowlingType,
        float shotAngle,
        bool isLoft,
        BallLength ballLength,
        ActionTime actionTime
    )
    {
        foreach (var band in results.GetValueOrDefault(bowlingType) ?? [])
        {
            bool isInBand = band.fromAngle <= shotAngle && shotAngle < band.toAngle;
            var outcomes = isLoft ? band.loft : band.stroke;
            if (isInBand && outcomes.TryGetValue((ballLength, actionTime), out var result))
                return result;
        }
        host.Log.Warn(
            $"The shot table doesn't know a shot at {shotAngle:0} degrees off a {ballLength} ball by {bowlingType}, {actionTime}."
        );
        return StrikeController.Result.Defense_Level_1;
    }

    /// <summary>The same for every timing. Much too early counts as early, and a shot that is too late has no outcome.</summary>
    public StrikeController.Result GetStrikeResult(BowlingType bowlingType, SelectedShot shot, bool isLoft, BallLength ballLength) =>
        shot.actionTime switch
        {
            ActionTime.TooLate => StrikeController.Result.None,
            ActionTime.TooEarly => GetStrikeResult(bowlingType, shot.shotAngle, isLoft, ballLength, ActionTime.Early),
            var timing => GetStrikeResult(bowlingType, shot.shotAngle, isLoft, ballLength, timing),
        };

    void ReadXml(XmlDocument document, string modeType)
    {
        foreach (XmlElement group in document.SelectNodes($"conseq/modes[@type='{modeType}']/*")!)
        {
            List<Shot> bands = [];
            foreach (XmlElement shot in group.SelectNodes("shot")!)
                bands.Add(new(Angle(shot["swipe_from_angle"]), Angle(shot["swipe_to_angle"]), Cells(shot["stroke"]), Cells(shot["loft"])));
            foreach (XmlElement type in group.SelectNodes("bowling_types/*")!)
            {
                int named = Array.IndexOf(BowlingTypes, type.InnerText);
                if (named >= 0)
                    results.TryAdd((BowlingType)named, bands);
            }
        }
    }

    static Outcomes Cells(XmlElement? lengths)
    {
        Outcomes cells = [];
        for (int length = 0; length < Lengths.Length; length++)
        for (int timing = 0; timing < Timings.Length; timing++)
            if (lengths?[Lengths[length]]?[Timings[timing]] is { } cell)
                cells[((BallLength)(length + 1), (ActionTime)(timing + 1))] = Results.GetValueOrDefault(cell.InnerText);
        return cells;
    }

    static float Angle(XmlElement? text) => float.TryParse(text?.InnerText, CultureInfo.InvariantCulture, out float angle) ? angle : 0;
}
