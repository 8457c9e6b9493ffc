using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

// Who he is, what he wears, and his parts in scenes.
public sealed partial class Fielder
{
    XMLGamePlayers.Player profile;
    Place before;

    public XMLGamePlayers.Player GetProfile() => profile;

    public void UpdateProfile(XMLGamePlayers.Player player) => profile = player;

    /// <summary>This player of the team takes his part.</summary>
    public void SetProfile(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        bool isNew = player.id != profile.id || player.teamId != profile.teamId;
        profile = player;
        legs.RunMotion = player.id % 2 == 0 ? "field_run_1" : "field_run_2";
        if (isNew && Host.HasWindow && player.id != 0)
            Dress(team);
    }

    void Dress(XMLGamePlayers.Team team)
    {
        var (person, dress) = TeamWear.Of(Studio.Of(Host), profile, team, IsKeeper ? Outfit.Keeper : Outfit.Fielder);
        Dresser.Of(Host).Dress(actor, person, dress, Hat);
    }

    /// <summary>Most wear a cap, some a hat against the sun; bowlers bowl with nothing on their heads.</summary>
    Headgear Hat =>
        IsBowler ? Headgear.None
        : IsKeeper ? Headgear.Cap
        : (profile.id % 5) switch
        {
            0 => Headgear.SunHat,
            1 => Headgear.None,
            _ => Headgear.Cap,
        };

    /// <summary>Takes the middle of a scene and plays his part.</summary>
    public void TakeStage(string part)
    {
        before = Object.Place;
        Object.Place = Place.Origin;
        PlayPart(part);
    }

    public void PlayPart(string part)
    {
        LeavePlay();
        actor.Act(part, 0);
    }

    /// <summary>Goes back to where he stood before.</summary>
    public void LeaveStage()
    {
        Object.Place = before;
        actor.Act("field_stand", 0);
    }
}
