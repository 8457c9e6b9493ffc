using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>
/// Dresses commentators and presenters. Each commentator has three jackets, and the presenters suit the kind of team that the player has.
/// </summary>
sealed class CommentaryChar : Component
{
    const string CostumePrefix = "comm_";
    const int Jackets = 3;

    static readonly Dictionary<Figure, (string Face, float Age, HairStyle Hair, BeardStyle Beard)> people = new()
    {
        [Figure.comm_eng] = ("ENG_D", 0.8f, HairStyle.Side, BeardStyle.Shaven),
        [Figure.comm_hindi] = ("IND_D", 0.65f, HairStyle.Crop, BeardStyle.Moustache),
        [Figure.toss_char1] = ("IND_3_97", 0.85f, HairStyle.Side, BeardStyle.Short),
        [Figure.toss_char2] = ("AUS_D", 0.6f, HairStyle.Crop, BeardStyle.Shaven),
        [Figure.pc_char1] = ("IND_2_41", 0.55f, HairStyle.Side, BeardStyle.Shaven),
        [Figure.pc_char2] = ("IND_4_63", 0.95f, HairStyle.Balding, BeardStyle.Moustache),
    };

    int englishJacket;
    int hindiJacket;

    /// <summary>The commentators, and the presenters of the toss and of the presentation ceremony ("pc").</summary>
    public enum Figure
    {
        comm_eng,
        comm_hindi,
        toss_char1,
        toss_char2,
        pc_char1,
        pc_char2,
    }

    // Streets, schools and clubs have presenters of their own.
    string PresentersFolder =>
        Require<IBroadcastMatch>().GetPlayerTeamType() is var type and ("STREET" or "SCHOOL" or "CLUB") ? type.ToLowerInvariant() : "gen";

    /// <summary>The clothes of the toss are named after the presenters of the ceremony, and the other way round.</summary>
    public string CostumeOf(Figure figure) =>
        figure switch
        {
            Figure.comm_eng => $"{GameData.DIR_COMMENTARY_COSTUMES_ENGLISH}{CostumePrefix}eng{englishJacket}",
            Figure.comm_hindi => $"{GameData.DIR_COMMENTARY_COSTUMES_HINDI}{CostumePrefix}hindi{hindiJacket}",
            Figure.toss_char1 => Presenters("pc_char2"),
            Figure.toss_char2 => Presenters("pc_char1"),
            Figure.pc_char1 => Presenters("toss_char1"),
            _ => Presenters("toss_char2"),
        };

    /// <summary>The second presenter of a pair has both hands free. Nobody wears a jacket in the street.</summary>
    public Character CharacterOf(Studio studio, Figure figure)
    {
        var (face, age, hair, beard) = people[figure];
        bool isCasual = figure >= Figure.toss_char1 && PresentersFolder == "street";
        var clothes = studio.Costumes.Find(CostumeOf(figure)) ?? Art.Bodies.Dress.Practice.Costume;
        return new(
            People.Of(face, "") with
            {
                Age = age,
                HairStyle = hair,
                Beard = beard,
            },
            new(clothes, isCasual ? Outfit.Casual : Outfit.Jacket)
            {
                Accessories = figure is Figure.toss_char2 or Figure.pc_char2 ? Accessories.Spectacles : Accessories.Microphone,
            }
        );
    }

    public void Dress(Actor actor, Figure figure)
    {
        if (!Host.HasWindow)
            return;
        var who = CharacterOf(Studio.Of(Host), figure);
        BodyLoader.Of(Host).Dress(actor, who.Person, who.Dress, who.Headgear);
    }

    protected override void OnCreate()
    {
        englishJacket = LooksRandom.Random(1, Jackets + 1);
        hindiJacket = LooksRandom.Random(1, Jackets + 1);
    }

    string Presenters(string name) => $"{GameData.DIR_TOSS_PC_COSTUMES}{PresentersFolder}/{name}";
}
