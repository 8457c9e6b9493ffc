using Zorvanta.Desktop.Commands;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Dresses made-up players of any team, who are always the same.</summary>
sealed class GalleryWardrobe(BodyMaker bodies, CostumeBook costumes)
{
    readonly Lazy<BodyModel> bat = new(() => new ThingMaker(bodies).Bat());

    static readonly string[] names =
    [
        "KARNOR",
        "LINDOW",
        "VELDT",
        "ASHBY",
        "ORRIN",
        "DRAKE",
        "TOLVA",
        "MERCER",
        "SUNDAR",
        "QUILL",
        "BASTION",
        "HALE",
        "IBARRA",
    ];
    static readonly string[] types = ["ODI", "TEST", "PLC", "PPL", "BSL", "APL", "COF", "DXI", "STREET", "SCHOOL", "CLUB", "STATE"];

    /// <param name="team">An id, or a type and an id such as "TEST/IND".</param>
    /// <param name="player">The number of the player in the team, from 0.</param>
    /// <param name="build">Makes the same man leaner (down to −1) or heavier (up to 1).</param>
    public BodyModel Player(string team, int player, Outfit outfit, Headgear headgear, float? build = null)
    {
        string id = team[(team.IndexOf('/') + 1)..];
        var dress = new Dress(Costume(team), outfit, names[player % names.Length], player * 7 % 89 + 1);
        var person = People.Of($"{id}__{player}", id);
        return bodies.Make(person with { Build = build ?? person.Build }, dress).With(headgear);
    }

    /// <param name="who">A face id or a civilian's name. After colons, any mood, headgear, outfit, hair or accessories may follow.</param>
    public Character Character(string who)
    {
        string[] words = who.Split(':');
        string team = words[0].StartsWith("MyFace", StringComparison.Ordinal) ? "IND" : words[0].Split('_')[0];
        var character = Civilians.Names.Contains(words[0]) ? Civilians.Of(words[0]) : new(People.Of(words[0], team), new(Costume(team)));
        return words.Skip(1).Aggregate(character, Change);
    }

    static Character Change(Character who, string word) =>
        Enum.TryParse(word, true, out Mood mood) ? who with { Mood = mood }
        : Enum.TryParse(word, true, out Headgear headgear) ? who with { Headgear = headgear }
        : Enum.TryParse(word, true, out Outfit outfit) ? who with { Dress = who.Dress with { Outfit = outfit } }
        : Enum.TryParse(word, true, out HairStyle hair) ? who with { Person = who.Person with { HairStyle = hair } }
        : who with { Dress = who.Dress with { Accessories = who.Dress.Accessories | Enum.Parse<Accessories>(word, true) } };

    /// <summary>Somebody who takes the place of the one who would usually move like that, with what he holds.</summary>
    public Figure For(string clip, string team, Character? who)
    {
        var figure = For(clip, team);
        if (who is not null)
            figure.Body = bodies.Make(who.Person, who.Dress).With(who.Headgear);
        return figure;
    }

    /// <summary>Somebody who would move like that: a batsman with his bat, a keeper, an umpire or a fielder.</summary>
    public Figure For(string clip, string team, float? build = null) =>
        clip.Split('_')[0] switch
        {
            "s" or "l" or "bat" or "batsman" or "stance" or "down" => new Figure(Player(team, 0, Outfit.Batsman, Headgear.Helmet, build))
            {
                Held = bat.Value,
            },
            "keeper" => new Figure(Player(team, 1, Outfit.Keeper, Headgear.Cap, build)),
            "lift" or "hold" or "raise" => new Figure(Player(team, 3, Outfit.Fielder, Headgear.None, build))
            {
                Held = new ThingMaker(bodies).Trophy("wc_cup"),
            },
            "umpire" => new Figure(Umpire(0)),
            _ => new Figure(Player(team, 3, Outfit.Fielder, Headgear.Cap, build)),
        };

    public BodyModel Umpire(int which)
    {
        var costume = costumes.Find("umpirecostumes/odi") ?? Dress.Practice.Costume;
        var umpire = which == 0 ? Umpires.AtTheStumps(costume) : Umpires.AtSquareLeg(costume);
        return bodies.Make(umpire.Person, umpire.Dress).With(umpire.Headgear);
    }

    public BodyModel Commentator(string costume)
    {
        string land = costume.Contains("hindi", StringComparison.Ordinal) ? "IND" : "ENG";
        var dress = new Dress(costumes.Find($"commentarycostumes/any/{costume}") ?? Dress.Practice.Costume, Outfit.Jacket);
        return bodies
            .Make(People.Of($"{land}__{costume}", land) with { Age = 0.6f }, dress with { Accessories = Accessories.Microphone })
            .With(Headgear.None);
    }

    /// <summary>If no type is given, the team is searched for among all types.</summary>
    public Costume Costume(string team)
    {
        var (wanted, id) = team.Split('/') is [var type, var rest] ? ([type.ToUpperInvariant()], rest) : (types, team);
        return wanted.Select(type => costumes.Find(ResourcePaths.Costume(type, id))).FirstOrDefault(costume => costume != null)
            ?? throw new UsageException($"There is no costume for \"{team}\".");
    }
}
