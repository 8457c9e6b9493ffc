/*
 * Builds and paints the caption that CareerHome places under the batsman. Of turns the visit into
 * finished texts and badges, and Paint stacks three bands: the stage, the shirt number with the
 * name, and a line of personal details. Side is null as long as there is no match, and the number
 * then stands on a neutral ground instead of his team's cloth.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The caption under the batsman, as television would show it: who he is, and for whom he plays.</summary>
readonly record struct NamePlate(string Name, string Stage, string Line, string Number, TeamBadge Country, CareerSide? Side) : ILook
{
    /// <summary>
    /// The upper bands take 48 and 104, which leaves 60 for the line at the bottom.
    /// </summary>
    public const float Height = 212;

    public static NamePlate Of(Host host, CareerVisit visit)
    {
        var career = visit.Career;
        // Any style other than "right", in whatever case, counts as left-handed.
        string hand = career.batting_style.Equals("right", StringComparison.OrdinalIgnoreCase) ? "RHB" : "LHB";
        return new(
            PlayerName.WithOffices(career),
            $"STAGE {visit.Stage.Number}",
            $"AGE {visit.Stage.Age} yrs  ·  {hand}  ·  {GetBattingPosName(career.batting_order)}",
            career.jnumber,
            TeamBadge.Of(host, $"sprites/teamtypes/odi/{career.nationality}"),
            visit.Match is { } match ? CareerSide.Of(host, match.TeamType, match.MyTeamId) : null
        );
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float stageHeight = 48;
        const float nameHeight = 104;
        const float numberWidth = 124;
        float stageWidth = Face.Action.Measure(Stage) + 64;
        canvas.Slab(0, 0, stageWidth, stageHeight, Tone.Ball, leftLeans: false);
        canvas.Write(Stage, Space.Gap, stageHeight / 2, Face.Action, Tone.Chalk);

        // From here y starts at 0 again for the next band. The shifts add up, so the bands have to
        // be painted from top to bottom.
        canvas.Translate(0, stageHeight);
        canvas.Slab(0, 0, width, nameHeight, Tone.Chalk, leftLeans: false);
        // Painted over the left end of the name band, so it has to come after it.
        canvas.Slab(0, 0, numberWidth, nameHeight, Side?.Badge.Cloth(nameHeight) ?? Brush.Fill(Tone.Raised), leftLeans: false);
        canvas.Write(
            Number,
            numberWidth / 2 - 8,
            nameHeight / 2,
            Face.Title,
            Side?.Badge.Word ?? Tone.Chalk,
            Align.Center,
            numberWidth - 36
        );
        float nameRoom = width - numberWidth - 52;
        // A name up to a quarter too long keeps the large face and is left to maxWidth; a longer
        // one takes the smaller face. With a plate 576 wide the room is 400, so the change comes
        // at 500.
        var face = Face.Title.Measure(Name) < nameRoom * 1.25f ? Face.Title : Face.Head;
        canvas.Write(Name, numberWidth + Space.Near, nameHeight / 2, face, Tone.Night, maxWidth: nameRoom);

        canvas.Translate(0, nameHeight);
        float lineHeight = height - stageHeight - nameHeight;
        float room = width - nameHeight * Space.Lean;
        canvas.Slab(0, 0, room, lineHeight, Tone.Night.Fade(0.94f), leftLeans: false);
        canvas.Badge(Country, 54, lineHeight / 2, 52);
        // Starting at 100 with a limit of room - 124, the text ends at least 24 before the end of
        // the band.
        canvas.Write(Line, 100, lineHeight / 2, Face.Row, Tone.Chalk, maxWidth: room - 124);
    }

    /// <summary>
    /// Both lists run in parallel. IndexOf gives -1 for a position that isn't listed, and Max turns
    /// that into 0, so the first name is shown.
    /// </summary>
    static string GetBattingPosName(int position) =>
        GameData.MY_CAREER_BATTINGPOS_NAMES[Math.Max(GameData.MY_CAREER_BATTINGPOS.IndexOf(position), 0)];
}
