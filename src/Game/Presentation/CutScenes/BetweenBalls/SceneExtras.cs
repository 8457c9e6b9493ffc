/*
 * Puts up props and dresses extras for scenes, and keeps what it has built to use it again. The
 * letters are rebuilt only for a new text, the dais and the dancers' costumes only for a new team,
 * and the box is built once. Cheerleaders must be asked for after their scene has started, because
 * the pompoms go to performers found through the runner.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

/// <summary>
/// The props and people that only some scenes need: letters on the grass, commentators, and cheerleaders. Each is made when it is first
/// shown.
/// </summary>
sealed class SceneExtras : Component
{
    StageSet letters = null!;
    StageSet box = null!;
    StageSet dais = null!;
    /// <summary>
    /// Null differs from every text, so the first ShowGrassText builds the letters.
    /// </summary>
    string? builtText;
    string dressedTeam = "";
    bool hasBox;
    BodyModel? pompom;

    public string GrassText { get; set; } = "ZORVANTA";

    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();

    public void ShowGrassText()
    {
        // A copy, so that the builder and builtText agree even if GrassText is set again
        // meanwhile.
        string text = GrassText;
        if (builtText != text)
            letters.Build(() => GrassLetters.Make(text));
        builtText = text;
        letters.PutUp();
    }

    public void ShowCommentators()
    {
        if (!hasBox)
            box.Build(CommentaryBox.Make);
        hasBox = true;
        box.PutUp();
        foreach (var figure in (CommentaryChar.Figure[])[CommentaryChar.Figure.comm_eng, CommentaryChar.Figure.comm_hindi])
            Require<CommentaryChar>().Dress(Runner.Troupe.Extra(figure.ToString()).Actor, figure);
    }

    public void ShowCheerLeaders(XMLGamePlayers.Team team)
    {
        if (dressedTeam != team.id && Host.HasWindow)
            DressCheerLeaders(team);
        dais.PutUp();
        // Serves a pompom kept from an earlier dance; one still being made is handed out by the
        // callback in DressCheerLeaders.
        HandOutPompoms();
    }

    protected override void OnCreate()
    {
        letters = Object.Add<StageSet>();
        box = Object.Add<StageSet>();
        dais = Object.Add<StageSet>();
    }

    static string Dancer(int number) => $"cheerleader_{number + 1}";

    void DressCheerLeaders(XMLGamePlayers.Team team)
    {
        dressedTeam = team.id;
        // The old pompom has the last team's colours, so nobody gets it while the new one is made.
        pompom = null;
        var (dresser, colors) = (BodyLoader.Of(Host), TeamBadge.Of(Host, team.flag).Colors);
        var costume = TeamWear.Of(Studio.Of(Host), default, team, Outfit.Tunic).Dress.Costume with { IsNumbered = false };
        foreach (var (number, person) in Civilians.CheerLeaders.Index())
            dresser.Dress(Runner.Troupe.Extra(Dancer(number)).Actor, person, new(costume, Outfit.Tunic), Headgear.None);
        dais.Build(() => DanceFloor.Make(team.id, colors));
        dresser.Make(
            this,
            _ => DanceFloor.Pompom(colors),
            made =>
            {
                pompom = made;
                HandOutPompoms();
            }
        );
    }

    void HandOutPompoms()
    {
        // Stops at the first number without a performer, so the dancers must be numbered from
        // cheerleader_1 without a gap.
        for (int number = 0; pompom != null && Runner.PerformerOf(Dancer(number)) is { } dancer; number++)
        {
            dancer.Carried.Add(pompom, Bone.LeftFingers, Matrix4x4.Identity);
            dancer.Carried.Add(pompom, Bone.RightFingers, Matrix4x4.Identity);
        }
    }
}
