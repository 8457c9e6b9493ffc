/*
 * Rolls the credits upwards in an endless loop. The first opening reads the file and lays out
 * every paragraph once, with its distance from the top of the roll; after that, each late step
 * only raises climbed, and drawing moves the whole roll up by that amount.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The credits from assets/credits.md, which scroll up the page and then begin again.</summary>
sealed class CreditsLoop : HomePage
{
    const float Width = 960;
    const float InitYPos = -200;
    const float Speed = 120;
    const float WordmarkHeight = 110;

    /// <summary>Each paragraph with its distance from the top of the roll.</summary>
    readonly List<(string Text, bool IsHeading, float Top)> paragraphs = [];
    /// <summary>
    /// The lower end of the text, measured from the top of the roll. Read moves it down paragraph
    /// by paragraph.
    /// </summary>
    float endYPos;
    float climbed;

    protected override string Title => "CREDITS";
    protected override bool ShowsBatsman => true;
    protected override bool HasTopBar => false;

    protected override void OnOpened()
    {
        // The paragraphs outlive a visit to the page. Reading them again would add each a second
        // time.
        if (paragraphs.Count == 0)
            Read();
        // A negative climb puts the roll 200 below the top of the page.
        climbed = InitYPos;
    }

    protected override void OnLateStep()
    {
        if (climbed > endYPos)
            climbed = InitYPos;
        climbed += Speed * Time.Delta;
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        var roll = content.AtLeft(Width).Moved(0, -climbed);
        ui.BeginClip(content);
        ui.Show(new Wordmark(), roll.AtTop(WordmarkHeight).AtLeft(Wordmark.WidthFor(WordmarkHeight)).Moved(Space.Tight));
        foreach (var (text, isHeading, top) in paragraphs)
            ui.WriteLines(text, roll.Moved(0, top), StyleOf(isHeading), isHeading ? Tone.Ball : Tone.Chalk);
        ui.EndClip();
    }

    static TypeStyle StyleOf(bool isHeading) => isHeading ? Face.Head : Face.Body;

    void Read()
    {
        endYPos = WordmarkHeight + Space.Wide;
        // Without the file there are no paragraphs, and the wordmark rolls alone.
        string[] lines = Host.Assets.Find("credits.md") is { } file ? File.ReadAllLines(file) : [];
        foreach (string line in lines.Where(static line => line != ""))
        {
            bool isHeading = line.StartsWith('#');
            string text = line.TrimStart('#', ' ');
            var style = StyleOf(isHeading);
            endYPos += isHeading ? Space.Wide : Space.Tight;
            paragraphs.Add((text, isHeading, endYPos));
            // Wrapping has to use the width of the drawn column, or the paragraphs would overlap
            // or drift apart.
            endYPos += Brush.Wrap(text, style, Width).Count * style.Size * Brush.LineSpacing;
        }
    }
}
