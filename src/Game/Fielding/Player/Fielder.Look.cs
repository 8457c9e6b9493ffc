using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

// Who he is, what he wears, and how he takes it when something happens.
public sealed partial class Fielder
{
    static readonly string[] appeals = ["appeal_1", "appeal_2", "appeal_3"], joys = ["joy_fist", "joy_leap", "clap", "joy_run"];

    XMLGamePlayers.Player profile;
    Place before;
    bool isOnStage;

    public XMLGamePlayers.Player GetProfile() => profile;

    public void UpdateProfile(XMLGamePlayers.Player player) => profile = player;

    /// <summary>This player of the team takes his part.</summary>
    public void SetProfile(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        bool isNew = player.id != profile.id || player.teamId != profile.teamId;
        profile = player;
        if (isNew && Host.HasWindow && player.id != 0) Dress(team);
    }

    void Dress(XMLGamePlayers.Team team)
    {
        var (person, dress) = TeamWear.Of(Studio.Of(Host), profile, team, IsKeeper ? Outfit.Keeper : Outfit.Fielder);
        Dresser.Of(Host).Dress(actor, person, dress, Hat);
    }

    /// <summary>Most wear a cap, some a hat against the sun; bowlers bowl with nothing on their heads.</summary>
    Headgear Hat => IsBowler ? Headgear.None : IsKeeper ? Headgear.Cap : (profile.id % 5) switch
    {
        0 => Headgear.SunHat,
        1 => Headgear.None,
        _ => Headgear.Cap,
    };

    public void Appeal(Vector3 appealTarget)
    {
        CurrentState = State.Idle;
        lookTarget = appealTarget;
        actor.Act(Any(appeals));
    }

    public void ReactionWicket()
    {
        CurrentState = State.Idle;
        actor.Act(Any(joys));
    }

    public void UmpireDecision(bool isOut)
    {
        if (isOut) ReactionWicket();
        else
        {
            CurrentState = State.Idle;
            actor.Act("sad_hands_on_head", 0.3f);
        }
    }

    /// <summary>Takes the middle of a scene and plays his part.</summary>
    public void TakeStage(string part)
    {
        before = Object.Place;
        Object.Place = Place.Origin;
        PlayPart(part);
    }

    public void PlayPart(string part)
    {
        CurrentState = State.Idle;
        isOnStage = true;
        actor.Act(part, 0);
    }

    /// <summary>Goes back to where he stood before.</summary>
    public void LeaveStage()
    {
        isOnStage = false;
        Object.Place = before;
        actor.Act("field_stand", 0);
    }

    static string Any(string[] motions) => motions[Utility.Random(0, motions.Length)];
}
