using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Makes batsmen and their bats on other cores, and hands each over when it is ready. Where nobody looks, it makes nothing.</summary>
sealed class BattingWardrobe(Host host)
{
    const string AnyType = "ODI";

    readonly List<(object For, Task<BodyModel> Made, Action<BodyModel> Take)> orders = [];
    readonly Dictionary<int, Task<DressedPerson>> people = [];

    public void MakeBat(int kit, Action<BodyModel> take) => Order(take, () => Task.Run(() => Studio.Of(host).Things.Bat(kit)), take);

    /// <summary>Dresses a player of a team. A later order for the same man takes the place of an earlier one.</summary>
    public void Dress(object man, XMLGamePlayers.Player player, XMLGamePlayers.Team team, Headgear headgear, Action<BodyModel> take)
    {
        if (player.id != 0) Order(man, async () => (await Make(player, team)).With(headgear), take);
    }

    /// <summary>Hands over what is ready.</summary>
    public void Deliver()
    {
        for (int i = 0; i < orders.Count; i++)
        {
            var (_, made, take) = orders[i];
            if (!made.IsCompleted) continue;
            orders.RemoveAt(i--);
            if (made.IsCompletedSuccessfully) take(made.Result);
            else host.Log.Warn($"A batsman's look failed: {made.Exception?.GetBaseException().Message}");
        }
    }

    void Order(object man, Func<Task<BodyModel>> make, Action<BodyModel> take)
    {
        if (!host.HasWindow) return;
        orders.RemoveAll(order => order.For == man);
        orders.Add((man, make(), take));
    }

    Task<DressedPerson> Make(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        if (people.TryGetValue(player.id, out var known)) return known;
        string path = ResourcePaths.Costume(team.teamType == "" ? AnyType : team.teamType, team.id);
        var costume = Studio.Of(host).Costumes.Find(path);
        var dress = costume == null ? Art.Bodies.Dress.Practice with { Outfit = Outfit.Batsman }
            : new Dress(costume with { IsMirrored = player.battingStyle is "Left" or "LEFT" }, Outfit.Batsman, player.jerseyName, player.jerseyNum);
        return people[player.id] = Task.Run(() => Studio.Of(host).Bodies.Make(People.Of(player.faceId, team.id), dress));
    }
}
