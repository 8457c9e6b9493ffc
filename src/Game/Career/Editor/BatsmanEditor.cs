/*
 * Runs the making or changing of a batsman as one page with a current step. Create and
 * OnEditPlayerClicked both enter through Begin, which sets the draft, the visit and the choices
 * before the first step is shown. Each DrawContent lets the widgets of the current step write
 * straight into the draft, then frames and dresses the preview from it. GoToNextStep and GoBack
 * move between the steps, and SAVE on the last one hands the draft to MyCareerManager. Whether
 * "edited" is null tells a new career from an old one throughout.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Home;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Editor;

/// <summary>Five steps in which a batsman is made or changed. He stands beside them and shows each choice at once.</summary>
sealed class BatsmanEditor : MenuPage
{
    /// <summary>
    /// In the order of Step, whose value is the index here: a step that is added or moved must
    /// change in both, and in DrawStep and ShotOfStep as well.
    /// </summary>
    static readonly (string Name, string Question)[] steps =
    [
        ("NAME", "Who are you?"),
        ("STYLE", "How do you play?"),
        ("FACE", "Choose the face that the world will know"),
        ("BAT", "Pick your willow"),
        ("STANCE", "Take guard"),
    ];

    PlayerDraft draft = new();
    /// <summary>
    /// Set by Begin before the page opens, and made anew for each draft.
    /// </summary>
    LookChoices choices = null!;

    // Null while a new batsman is made.
    CareerVisit? edited;

    Step step;

    enum Step
    {
        Name,
        Style,
        Face,
        Bat,
        Stance,
    }

    protected override string Title => edited == null ? "NEW CAREER" : "EDIT PLAYER";
    protected override string Note => steps[(int)step].Question;
    protected override bool HasTopBar => false;

    MyCareerManager Manager => field ??= Require<MyCareerManager>();
    BatsmanPreview Preview => field ??= Require<BatsmanPreview>();
    /// <summary>
    /// A new batsman counts as stage 1, which settles the age of his face and the team type of his
    /// kit.
    /// </summary>
    CareerStage Stage => edited?.Stage ?? new(1);

    public void Create() => Begin(new(), null);

    public void OnEditPlayerClicked(CareerVisit visit) => Begin(PlayerDraft.FillPlayerDetails(visit.Career), visit);

    /// <summary>
    /// Steps back without checking what was typed. From the first step it leaves the editor and the
    /// draft isn't saved: a new career returns to the home page, an edited one to the visit it was
    /// opened from.
    /// </summary>
    public override void GoBack()
    {
        if (step > Step.Name)
            GoTo(step - 1);
        else if (edited == null)
            Manager.LoadHome();
        else
        {
            Close();
            Require<CareerHome>().OnChapterSelected(edited);
        }
    }

    protected override void DrawGround(Ui ui) => Preview.DrawVeil(ui);

    protected override void DrawContent(Ui ui, Box content)
    {
        // The result is dropped on purpose: the call takes the batsman's room off content, so that
        // all below is laid out beside him.
        content.CutLeft(BatsmanPreview.Room, Space.Wide);
        ui.Show(new StepsLook((int)step), content.CutTop(64, Space.Gap));
        using (Enter(from: Space.Margin))
            DrawStep(ui, content);
        Preview.Frame(ShotOfStep());
        // Comes after DrawStep, so that a choice made in this pass is already in the draft he is
        // dressed from.
        ShowDraft();
        if (step == Step.Stance)
        {
            if (ui.NextButton("SAVE", Icon.Check))
                Manager.UpdateMyCareerPlayer(draft);
        }
        else if (ui.NextButton())
            GoToNextStep();
    }

    void Begin(PlayerDraft first, CareerVisit? visit)
    {
        draft = first;
        edited = visit;
        // LookChoices holds on to its draft, so an old one would write into the batsman edited
        // before. GoTo uses it at once, hence the order.
        choices = new(Host, draft, Preview);
        GoTo(Step.Name);
        Open();
    }

    void GoToNextStep()
    {
        // The pattern matches only when a fault is returned, so a clean first page falls through
        // to the next step. A last name of 4 letters keeps him here, with that field asked for
        // again. The other steps pick from lists and need no check.
        if (step == Step.Name && draft.ValidateDetailsPage1() is var (field, fault))
        {
            AskFor(field);
            MessageBox.Warn(Host, "", fault);
        }
        else
            GoTo(step + 1);
    }

    void GoTo(Step next)
    {
        step = next;
        if (step == Step.Name)
            AskFor(PlayerDraft.FirstNameField);
        // The tabs of the face step can change the age shown, and ShowDraft dresses him by it.
        // Each change of step sets it back to his present age: after a look at "FROM 24", the bat
        // step shows him as he is now. It must be set before the faces are ordered, as they are
        // asked for by age.
        choices.FaceAge = Stage.FaceAge;
        if (step == Step.Style)
            choices.OrderFaces();
        EnterAgain();
    }

    void DrawStep(Ui ui, Box box)
    {
        switch (step)
        {
            case Step.Name:
                choices.OrderNextFace();
                DrawNames(ui, box);
                break;
            case Step.Style:
                DrawStyle(ui, box);
                break;
            case Step.Face:
                choices.DrawFaces(ui, box);
                break;
            case Step.Bat:
                choices.DrawBats(ui, box);
                break;
            case Step.Stance:
                choices.DrawStances(ui, box);
                break;
        }
    }

    /// <summary>
    /// The shirt is framed as soon as either the jersey name or the number has something in it, so
    /// a lone "7" is enough. Until then, and on the style step, he is seen whole.
    /// </summary>
    BatsmanPreview.Shot ShotOfStep() =>
        step switch
        {
            Step.Name when draft.JerseyName + draft.JerseyNumber != "" => BatsmanPreview.Shirt,
            Step.Face => BatsmanPreview.Face,
            Step.Bat => BatsmanPreview.Bat,
            Step.Stance => BatsmanPreview.Stance(draft.Stance),
            _ => BatsmanPreview.Whole,
        };

    void DrawNames(Ui ui, Box box)
    {
        var fields = box.CutLeft(560, Space.Gap);
        draft.FirstName = ui.TextField(PlayerDraft.FirstNameField, draft.FirstName, fields.Row(0, 4).CenteredDown(120), maxLength: 14);
        // The hint goes away once the name has 5 letters, which changes the label while he types.
        // The fixed name keeps the field the same one throughout, and is what GoToNextStep asks
        // for when the last name is at fault.
        string last = PlayerDraft.LastNameField + (draft.HasLastName ? "" : ", 5 LETTERS OR MORE");
        draft.LastName = ui.TextField(
            last,
            draft.LastName,
            fields.Row(1, 4).CenteredDown(120),
            maxLength: 14,
            name: PlayerDraft.LastNameField
        );
        draft.JerseyName = ui.TextField(PlayerDraft.JerseyNameField, draft.JerseyName, fields.Row(2, 4).CenteredDown(120), maxLength: 12);
        draft.JerseyNumber = ui.TextField(
            PlayerDraft.JerseyNumberField,
            draft.JerseyNumber,
            fields.Row(3, 4).CenteredDown(120),
            maxLength: 2
        );

        bool isNew = edited == null;
        var country = PlateLook.Show(ui, box.Inset(0, Space.Near), "COUNTRY", isNew ? "CHOSEN ONCE, FOR LIFE" : "CAN'T BE CHANGED");
        var countries = GameData.MYCAREER_COUNTRIES;
        // Both are false for an edited batsman, which locks his country. For a new one they keep
        // the index inside the list: with 10 countries, 0 can't go down and 9 can't go up.
        bool canLess = isNew && draft.Country > 0;
        bool canMore = isNew && draft.Country < countries.Length - 1;
        var stepper = country.CutBottom(Space.Large).Moved(0, -Space.Tight);
        // Here the stepper gives the change and not the new index, so it is added.
        draft.Country += ui.Stepper("", countries[draft.Country], stepper, canLess, canMore, name: "country");
        ui.Show(new FlagLook(TeamBadge.Of(Host, $"sprites/teamtypes/odi/{draft.Nationality}")), country);
    }

    void DrawStyle(Ui ui, Box box)
    {
        // Draws one of four rows and returns the index after any step. Values and meanings are
        // read by the same index, so there must be a meaning for each value, in the same order.
        int Choose(int row, string label, IReadOnlyList<string> values, int index, params string[] meanings)
        {
            var line = box.Row(row, 4);
            ui.Show(new PlateLook(""), line);
            line = line.Inset(Space.Gap, 0);
            index = ui.Stepper(label, values, index, line.CutLeft(520, Space.Wide).CenteredDown(96));
            ui.Write(meanings[index], line, Face.Body, Tone.Muted);
            return index;
        }

        draft.Role = Choose(0, "ROLE", GameData.MY_CAREER_ROLES, draft.Role, "In the side for his runs.", "Keeps wicket as well.");
        draft.BattingPos = Choose(
            1,
            "BATTING POSITION",
            GameData.MY_CAREER_BATTINGPOS_NAMES,
            draft.BattingPos,
            "Faces the first ball, and may bat all innings.",
            "Comes in at the fall of the first wicket.",
            "Number five: fewer balls, more at stake."
        );
        draft.BattingStyle = Choose(
            2,
            "BATTING STYLE",
            GameData.MY_CAREER_BATTINGSTYLES,
            draft.BattingStyle,
            "Right-hand bat.",
            "Left-hand bat."
        );
        draft.BattingBehaviour = Choose(
            3,
            "BATTING BEHAVIOUR",
            GameData.MY_CAREER_BATTINGBEHAVIOURS,
            draft.BattingBehaviour,
            "Plays each ball on its merit.",
            "Sells his wicket dearly.",
            "Sees the ball, hits the ball."
        );
    }

    /// <summary>
    /// Starts from the plain kit of the stage for a new batsman, or from the one an edited batsman
    /// wears, and lays only the draft's face and jersey over it. The jersey name is put in capitals
    /// as ApplyTo does, so the shirt shows what will be saved.
    /// </summary>
    void ShowDraft()
    {
        var kit = edited == null ? new Appearance(Stage.TeamType, "", "", "", "") : Appearance.Of(edited);
        var appearance = kit with
        {
            FaceId = CareerVisit.FaceIdOf(draft.Face, choices.FaceAge),
            JerseyName = draft.JerseyName.ToUpperInvariant(),
            JerseyNumber = draft.JerseyNumber,
        };
        Preview.Dress(appearance, draft.Bat, draft.IsLeftHanded);
    }

    readonly record struct FlagLook(TeamBadge Country) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Badge(Country, width / 2, height / 2, width * 0.8f);
    }

    readonly record struct StepsLook(int Current) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            for (int i = 0; i < steps.Length; i++)
            {
                var box = new Box(0, 0, width, height).Column(i, steps.Length, Space.Tight - height * Space.Lean);
                // With Current at 2, NAME and STYLE are drawn as done, FACE is bright, and BAT and
                // STANCE are dim.
                var (surface, word) =
                    i == Current ? (Tone.Chalk, Tone.Night)
                    : i < Current ? (Tone.Line, Tone.Chalk)
                    : (Tone.Panel.Fade(0.94f), Tone.Off);
                canvas.Slab(box.Left, 0, box.Width, height, surface);
                canvas.Write($"{i + 1}  {steps[i].Name}", box.MidX, height / 2, Face.Action, word, Align.Center);
            }
        }
    }
}
