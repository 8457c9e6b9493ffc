using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>
/// Chooses one side of a match: a type of team, with two arrows ("NAME type less", "NAME type more"), and a team on a carousel.
/// </summary>
sealed class TeamSide
{
    const float EmblemRoom = 136;

    readonly XMLGamePlayers squads;
    readonly IReadOnlyList<string> types;
    readonly string[] typeNames;
    readonly string typeControl;
    readonly int firstTeam;
    readonly Func<string, bool> isEligible;
    int typeIndex;

    /// <param name="firstTeam">The index of the team that is shown when the type changes.</param>
    /// <param name="isEligible">Tells which team ids are offered. Without it, all are.</param>
    public TeamSide(Host host, string name, IReadOnlyList<string> types, int firstTeam = 0, Func<string, bool>? isEligible = null)
    {
        squads = host.Scenes.Require<XMLGamePlayers>();
        this.types = types;
        this.firstTeam = firstTeam;
        this.isEligible = isEligible ?? (_ => true);
        typeNames = [.. types.Select(NameOf)];
        typeControl = $"{name} type";
        Carousel = new TeamCarousel(host, name);
        SetType(0);
    }

    public TeamCarousel Carousel { get; }

    public string Type => types[typeIndex];

    public XMLGamePlayers.Team Team => Carousel.Team;

    /// <summary>Turns to a team. If it doesn't exist, turns to the first of its type, or of the first type.</summary>
    public void TurnTo(string type, string teamId)
    {
        SetType(Math.Max(types.ToList().IndexOf(type), 0));
        Carousel.Jump(Math.Max(Carousel.Teams.ToList().FindIndex(team => team.id == teamId), 0));
    }

    public void Show(Ui ui, Box card, CarouselSide side = CarouselSide.Alone)
    {
        Carousel.Show(ui, card, side);
        int chosen = ui.Stepper("TEAM TYPE", typeNames, typeIndex, TeamCarousel.HeadOf(card, side), loops: types.Count > 1, typeControl);
        if (chosen != typeIndex)
            SetType(chosen);
        if (types.Count == 1 || Competition.All.FirstOrDefault(one => one.SceneKind == Type) is not { ShortName: not "" } league)
            return;
        var corner = side == CarouselSide.Right ? card.AtRight(EmblemRoom) : card.AtLeft(EmblemRoom);
        ui.Show(new EmblemLook(league), corner.AtTop(EmblemRoom));
    }

    readonly record struct EmblemLook(Competition League) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.NamedEmblem(League, width / 2, height / 2, height * 0.84f);
    }

    /// <summary>The name of a type. A league's teams go by the league's name.</summary>
    static string NameOf(string type) =>
        Competition.All.FirstOrDefault(one => one.SceneKind == type)?.Name ?? GameData.TEAMTYPE_NAMES.GetValueOrDefault(type, type);

    void SetType(int index)
    {
        typeIndex = index;
        Carousel.SetTeams(squads.GetTeamsFromTeamType(Type).Where(team => isEligible(team.id)), firstTeam);
    }
}
