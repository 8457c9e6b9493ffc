using System.Numerics;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Gives every cricketer a face and a frame of his own, from his face id, such as "IND_4_229". That is the country, how dark the skin is
/// from 1 to 6, and a number, with a P after it for a Sikh who wears the patka.
/// </summary>
public static class People
{
    static readonly Vector3[] skins =
    [
        new(0.585f, 0.295f, 0.175f),
        new(0.550f, 0.280f, 0.165f),
        new(0.470f, 0.228f, 0.125f),
        new(0.370f, 0.172f, 0.092f),
        new(0.250f, 0.112f, 0.060f),
        new(0.160f, 0.072f, 0.042f),
    ];

    // Under helmets, the men of a team can hardly be told apart by anything but beard and skin.
    static readonly float[] shades = [1.12f, 0.84f, 1.02f, 0.79f, 0.93f];

    // From afar, a man is recognised by his frame, so no two men of an eleven have the same.
    static readonly (float Height, float Build)[] frames =
    [
        (1.048f, -0.7f),
        (0.955f, 0.8f),
        (1.020f, 0.1f),
        (0.950f, -0.6f),
        (1.040f, 0.9f),
        (0.970f, 0),
        (1.035f, -0.9f),
        (0.985f, 1),
        (0.945f, -0.1f),
        (1.048f, 0.4f),
        (0.965f, -0.8f),
    ];

    static readonly UnderSleeves[] sleeves =
    [
        UnderSleeves.None,
        UnderSleeves.Coloured,
        UnderSleeves.None,
        UnderSleeves.White,
        UnderSleeves.None,
        UnderSleeves.Coloured,
        UnderSleeves.None,
    ];

    // From this age on, some shave their heads.
    const float ShavingAge = 0.33f;

    // From this much red on, hair counts as fair.
    const float FairHairRed = 0.2f;

    // The features by which people are recognised, besides hair and beard. The numbers of cards have no common divisor, so that everybody
    // gets another combination.
    static readonly Nose[] noses =
    [
        new(Width: -0.6f, Length: 1.0f, Bridge: 0.8f, Tip: 0.2f),
        new(Width: 0.4f, Length: -1.1f, Bridge: -0.6f, Tip: -0.9f),
        new(Width: 0.1f, Length: 0.7f, Bridge: 1.3f, Tip: 1.0f),
        new(Width: 0.9f, Length: -0.2f, Bridge: -0.2f, Tip: 0.3f),
        new(Width: -0.7f, Length: -0.7f, Bridge: 0.3f, Tip: -0.5f),
        new(Width: 0.7f, Length: 0.9f, Bridge: 0.4f, Tip: 0.6f),
        new(Width: -0.2f, Length: -0.4f, Bridge: 0.8f, Tip: 0.1f),
    ];
    static readonly float[] brows = [1.1f, -1.0f, 0.2f, -0.4f];
    static readonly (float Width, float Lips)[] mouths =
    [
        (0.8f, -0.5f),
        (-0.8f, 0.5f),
        (0.3f, 0.7f),
        (-0.4f, -0.5f),
        (1.0f, 0.4f),
        (-0.9f, 0),
    ];
    static readonly (float Size, float Tilt, float Spacing)[] eyes = [(0.8f, -0.6f, 0.4f), (-0.7f, 0.6f, -0.5f), (0.1f, 0.9f, 0.7f)];

    static readonly HeadForm[] heads = [HeadForm.Oval, HeadForm.Square, HeadForm.Lean, HeadForm.Round, HeadForm.Square];

    /// <param name="faceId">The cricketer's face id. If it is empty, the team's country decides.</param>
    public static Person Of(string faceId, string teamId)
    {
        var parts = faceId.Split('_');
        if (faceId.StartsWith("MyFace", StringComparison.Ordinal))
            return CareerFaces.Of(parts[0]["MyFace".Length..], parts[^1]);
        var land = Lands.ByCode(parts[0]) ?? Lands.ByCode(teamId) ?? Lands.Any;
        var tone = parts.Length > 1 && int.TryParse(parts[1], out var given) ? Math.Clamp(given, 1, skins.Length) : land.UsualTone;
        var person = Make(land, tone, new Random(Seed(faceId)), new Deal(faceId));
        return faceId.EndsWith('P') ? person with { HairStyle = HairStyle.Patka, Beard = BeardStyle.Full } : person;
    }

    /// <summary>The colour of skin for a tone from 1 to 6.</summary>
    internal static Vector3 Skin(int tone) => skins[tone - 1];

    static Person Make(Land land, int tone, Random dice, Deal deal)
    {
        // Two throws make the average more common than the extremes.
        float Throw() => dice.NextSingle() + dice.NextSingle() - 1;
        float Feature() => Math.Clamp(1.5f * Throw(), -1, 1);
        var ancestry = Ancestry.Of(land, tone);
        var (nose, mouth, eye, frame) = (deal.From(noses), deal.From(mouths), deal.From(eyes), deal.From(frames));
        var person = new Person
        {
            Height = frame.Height + 0.008f * Throw(),
            Build = frame.Build + 0.1f * Feature(),
            Age = 0.75f * dice.NextSingle() * dice.NextSingle() + 0.05f,
            Skin = skins[tone - 1] * deal.From(shades) * (1 + 0.05f * Throw()),
            Hair = deal.From(ancestry.Hair),
            Eyes = deal.From(ancestry.Eyes),
            HairStyle = deal.From([.. ancestry.Styles, .. land.Styles]),
            Beard = deal.From(land.Beards),
            Sleeves = deal.From(sleeves),
            Face = new FaceShape
            {
                Jaw = 0.7f * Feature() + 0.4f * frame.Build,
                Chin = Throw(),
                Cheeks = 0.7f * Feature() + 0.5f * frame.Build,
                NoseWidth = ancestry.Nose.X + nose.Width + 0.2f * Throw(),
                NoseLength = ancestry.Nose.Y + nose.Length + 0.2f * Throw(),
                NoseBridge = ancestry.Nose.Z + nose.Bridge + 0.2f * Throw(),
                Brow = deal.From(brows) + 0.2f * Throw(),
                EyeSize = eye.Size + 0.2f * Throw(),
                EyeTilt = eye.Tilt + 0.2f * Throw(),
                EyeSpacing = eye.Spacing + 0.2f * Throw(),
                MouthWidth = mouth.Width + 0.2f * Throw(),
                Smile = 0.4f * Throw(),
                Lips = ancestry.Lips + mouth.Lips + 0.2f * Throw(),
                Ears = 0.8f * Throw(),
                Length = 0.8f * Feature() - 0.1f,
            },
        };
        return person with
        {
            HairStyle = Suitable(person),
            Face = person.Face with
            {
                Head = deal.From(heads),
                NoseTip = nose.Tip + 0.2f * Throw(),
                ChinWidth = Throw(),
                Forehead = Throw(),
                Slant = Feature(),
            },
        };
    }

    static HairStyle Suitable(Person person) =>
        person.HairStyle switch
        {
            // Fair hair that is clipped short has the colour of skin. Under floodlights, the head would look like a mask.
            HairStyle.Shaven or HairStyle.Buzz when person.Hair.X > FairHairRed => HairStyle.Curls,
            HairStyle.Fade when person.Hair.X > FairHairRed => HairStyle.Side,
            // Young men rarely shave their heads; they clip them short instead.
            HairStyle.Shaven when person.Age < ShavingAge => HairStyle.Buzz,
            var style => style,
        };

    readonly record struct Nose(float Width, float Length, float Bridge, float Tip);

    static int Seed(string text) => (int)(StableHash.Of(text) & 0x7fffffff);
}
