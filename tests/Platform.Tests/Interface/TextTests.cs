/*
 * Checks how text is fitted, wrapped and typed. The tests of fitting and wrapping call TextFit,
 * Face and Brush directly; those of text fields run on a Stage, whose draw callback writes each
 * field's result back into a local variable, as the field returns its new text instead of keeping
 * it for the caller. Keystrokes is tested as the buffer that spreads fast typing over frames
 * without changing its order.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class TextTests
{
    [Fact]
    public void Text_without_room_is_narrowed_then_smaller_then_cut()
    {
        const string name = "Christopher Vandenberghe";
        float width = Face.Row.Measure(name);
        TextFit at(float part) => TextFit.Of(name, Face.Row, width * part);

        Assert.Equal((1, 1, false), (at(1.1f).Narrow, at(1.1f).Small, at(1.1f).WasCut));
        Assert.Equal((0.9f, 1, false), (at(0.9f).Narrow, at(0.9f).Small, at(0.9f).WasCut));
        // Narrowing is used up first and stops at Narrowest. The size then makes up the rest:
        // about 0.8 in size times about 0.88 in width gives the 0.7 that is left.
        Assert.Equal((TextFit.Narrowest, false), (at(0.7f).Narrow, at(0.7f).WasCut));
        Assert.InRange(at(0.7f).Small, 0.79f, 0.8f);
        Assert.True(at(0.5f).WasCut);
        Assert.EndsWith("…", at(0.5f).Text);
        foreach (float part in new[] { 1, 0.9f, 0.7f, 0.5f, 0.2f })
            Assert.True(at(part).Width <= width * part + 0.01f);
    }

    [Fact]
    public void A_style_made_from_another_sets_its_own_letters()
    {
        Assert.Equal(2 * Face.Hero.Measure("ZORVANTA"), (Face.Hero with { Size = 256 }).Measure("ZORVANTA"), 0.5f);
        // The style is made anew in each frame, yet an equal one must not count as a change, so
        // the second frame reports an unchanged picture.
        var stage = new Stage(static ui => ui.Write("ZORVANTA", 100, 400, Face.Hero with { Size = 256 }, Tone.Chalk));
        stage.Frame();
        Assert.False(stage.Frame());
    }

    [Fact]
    public void Sentences_break_between_words()
    {
        var lines = Brush.Wrap("Your team plays on without you.\nThe energy for this match is spent.", Face.Body, 300);
        Assert.All(lines, l => Assert.True(Face.Body.Measure(l) <= 300));
        // Joining the lines with spaces gives back the whole text, so wrapping loses no word, and
        // the line feed has become a break of its own.
        Assert.Equal("Your team plays on without you. The energy for this match is spent.", string.Join(' ', lines));
        Assert.Contains(lines, l => l.StartsWith("The energy"));
    }

    [Fact]
    public void A_screen_tells_which_of_its_texts_were_cut()
    {
        var stage = new Stage(static ui =>
        {
            ui.Button("OK", new Box(100, 100, 200, Space.Control));
            ui.Button("A VERY LONG ANSWER TO A SHORT QUESTION", new Box(100, 200, 200, Space.Control));
        });
        stage.Frame();
        Assert.Equal(["A VERY LONG ANSWER TO A SHORT QUESTION"], stage.Ui.CutWords);
    }

    [Fact]
    public void Letters_are_typed_where_the_caret_stands()
    {
        string name = "Ravi";
        string secret = "";
        var stage = new Stage(ui =>
        {
            name = ui.TextField("Name", name, new Box(100, 100, 500, Space.Large), maxLength: 8);
            secret = ui.TextField("Password", secret, new Box(100, 300, 500, Space.Large), isSecret: true);
        });
        stage.Frame();
        stage.Press("Name");
        // The caret starts at the end, giving "Ravi!". Home and Delete leave "avi!", then "D" and
        // Right put the caret after "Da". Only three more signs fit into the eight allowed, so "r
        // t" goes in and the rest is dropped.
        stage.Frame(static c => c.Typed = "!");
        stage.Key(Key.Home);
        stage.Key(Key.Delete);
        stage.Frame(static c => c.Typed = "D");
        stage.Key(Key.Right);
        stage.Frame(static c => c.Typed = "r too long");
        Assert.Equal("Dar tvi!", name);
        stage.Key(Key.Backspace);
        stage.Frame(static c => c.Keys.Press(Key.Enter));
        // The "?" comes one frame after Enter went down and still belongs to the name. The next
        // text already lands in the password.
        stage.Frame(static c =>
        {
            c.Typed = "?";
            c.Keys.Release(Key.Enter);
        });
        Assert.Equal(("Dar ?vi!", ""), (name, secret));
        stage.Frame(static c => c.Typed = "s3cret");
        stage.Frame();
        Assert.Equal("s3cret", secret);
        Assert.DoesNotContain("s3cret", stage.Ui.Words);

        stage.Key(Key.Tab); // the first follows the last
        Assert.Equal("Name", stage.Ui.Focus);
        stage.Frame(static c => c.Keys.Press(Key.Shift));
        stage.Key(Key.Tab);
        Assert.Equal("Password", stage.Ui.Focus);
    }

    [Theory]
    [InlineData("Ana", "Ana")]
    [InlineData("", "")]
    public void What_is_typed_takes_the_place_of_a_marked_text(string typed, string left)
    {
        string name = "Ravi";
        var stage = new Stage(ui => name = ui.TextField("Name", name, new Box(100, 100, 500, Space.Large)));
        stage.Frame();
        stage.Press("Name");
        stage.Frame(static c => c.Keys.Press(Key.Control));
        // The keys are up again by the time the field is drawn, so the field has to go by what was
        // pressed during the frame and not by what is still held.
        stage.Frame(static c =>
        {
            c.Keys.Press(Key.A);
            c.Keys.Release(Key.A);
            c.Keys.Release(Key.Control); // all within one slow frame
        });
        // Empty text can't replace anything, so this case removes the marked text with Backspace.
        if (typed == "")
            stage.Key(Key.Backspace);
        else
            stage.Frame(c => c.Typed = typed);
        Assert.Equal(left, name);
    }

    [Fact]
    public void Who_types_isnt_interrupted_by_a_mouse_that_lies_over_another_field()
    {
        string first = "";
        string second = "";
        var stage = new Stage(ui =>
        {
            // Gives the first field the focus once. Later frames find a focus and leave it alone,
            // so a click can move it.
            if (ui.Focus.IsNone)
                ui.Focus = "First";
            first = ui.TextField("First", first, new Box(100, 100, 500, Space.Large));
            second = ui.TextField("Second", second, new Box(100, 300, 500, Space.Large));
        });
        stage.Frame();
        // The pointer now lies over the second field, but only the click further down may take the
        // focus there.
        stage.Point(200, 340);
        stage.Frame(static c => c.Typed = "Ravi");
        stage.Down();
        stage.Up();
        stage.Frame(static c => c.Typed = "Marlow");
        Assert.Equal(("Ravi", "Marlow"), (first, second));
    }

    [Fact]
    public void What_is_typed_during_one_slow_frame_lands_in_the_fields_that_it_was_typed_for()
    {
        string name = "";
        string secret = "";
        var stage = new Stage(ui =>
        {
            name = ui.TextField("Name", name, new Box(100, 100, 500, Space.Large));
            secret = ui.TextField("Password", secret, new Box(100, 300, 500, Space.Large));
        });
        stage.Frame();
        stage.Press("Name");

        var strokes = new Keystrokes();
        // '<' stands for Backspace and '>' for Tab: "Ravjk" loses two letters and gains an "i",
        // then the focus moves on for "s3cret".
        foreach (char sign in "Ravjk<<i>s3cret")
        {
            Key? command = sign switch
            {
                '<' => Key.Backspace,
                '>' => Key.Tab,
                _ => null,
            };
            strokes.Press(command, typesLetter: command == null);
            if (command == null)
                strokes.Type($"{sign}");
        }
        // Fifteen strokes go through seven frames, so Fill has to pass on several letters at once
        // and still keep each command in its place among them.
        for (int frame = 0; frame < 7; frame++)
            stage.Frame(strokes.Fill);
        Assert.Equal(("Ravi", "s3cret"), (name, secret));
    }

    [Fact]
    public void A_key_that_came_up_unseen_counts_when_it_is_pressed_again()
    {
        var (controls, strokes) = (new Controls(), new Keystrokes());
        for (int press = 0; press < 2; press++)
        {
            // No release of Escape is ever reported, so the second press has to count although the
            // key may still look held.
            controls.BeginFrame();
            strokes.Press(Key.Escape, typesLetter: false);
            strokes.Fill(controls);
            Assert.True(controls.Keys.WasPressed(Key.Escape));
        }
    }
}
