using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>Paints everything that a cricketer wears in the colours of his side, with his own name and number.</summary>
sealed class KitPaint(Costume costume, string name, string number)
{
    public static readonly Vector3 Canvas = new(0.80f, 0.78f, 0.70f);

    static readonly Vector3 rubber = new(0.060f, 0.062f, 0.070f);

    // How many times as tall as in the font letters are.
    const float Tallness = 1.2f;

    // Long words are narrowed down to this before they get smaller.
    const float Narrowest = 0.74f;

    // The edge of a letter is as soft as a pixel of the picture is wide. Otherwise it would turn into stairs.
    const float Soft = 0.0012f;

    static readonly Vector3 gloveWhite = new(0.84f);

    // What is left of the light between two white fingers.
    static readonly Vector3 gloveShade = new(0.42f, 0.45f, 0.54f);

    static readonly Vector3 night = new(0.012f, 0.013f, 0.018f);

    readonly float side = costume.IsMirrored ? -1 : 1;

    // The side's colour on white pads and gloves. Without it, two gloves on a handle would be one white lump.
    readonly Vector3 onWhite = Contrast(costume.Second, Vector3.One) > 0.18f ? costume.Second : costume.Cap;

    readonly Vector3 strap = Differs(costume.Third, costume.Cap) ? costume.Third : Vector3.One * 0.84f;

    readonly Vector3 behindChestLetters = MiddleOfChest(costume);
    readonly Vector3 chestLetters = Readable(costume);

    // The maker's mark must be readable. Red on green, it would be just a spot.
    readonly Vector3 mark = new[] { costume.Lettering, Readable(costume) }.MaxBy(colour => Contrast(colour, costume.Shirt));
    readonly float wordHeight = Patterns.WordsAt(costume.Pattern);

    public Badge Badge { get; } = new(costume);

    public Vector3 Shirt(Vector3 p)
    {
        var colour = Cloth(p, p.Z > 0 ? ShirtPiece.Front : ShirtPiece.Back);
        // The seam of the yoke behind the shoulders.
        if (p.Z < 0)
            colour *= Seam(p.Y - 1.392f + 0.16f * MathF.Abs(p.X));
        colour = p.Z > 0 ? Front(colour, p) : Back(colour, p);
        // Chest and shoulders catch the light, and waist and sides lie in the shade of the arms.
        colour *= Ramp.Mix(0.76f, 1.06f, SoftStep.Between(0.94f, 1.34f, p.Y - 0.35f * MathF.Abs(p.X)));
        colour *= 1 - 0.5f * SoftStep.Between(0.054f, 0.028f, Neckline.Outside(p)) * SoftStep.Between(1.38f, 1.42f, p.Y);
        return Hem(colour, p.Y - Bodies.Clothes.Shirt.HemAt(p) - 0.018f) * (1 + 0.04f * Noise.Layered(p * 40, 2));
    }

    public Vector3 Sleeve(Vector3 p)
    {
        var fromEnd = BodySide.ToArm(p).Y - Bodies.Clothes.Shirt.SleeveEnd;
        // As light as the shoulder on which it begins.
        var colour = Cloth(p, ShirtPiece.Sleeve) * 1.05f;
        colour = Vector3.Lerp(colour, costume.Second, SoftStep.Between(-0.021f, -0.0185f, fromEnd));
        colour = Vector3.Lerp(colour, costume.Third, SoftStep.Between(0.0055f, 0.0040f, MathF.Abs(fromEnd + 0.0245f)));
        return Hem(colour, fromEnd + 0.008f) * (1 + 0.04f * Noise.Layered(p * 40, 2));
    }

    /// <summary>The colour of what he wears below his short sleeves; null for bare arms.</summary>
    public Vector3? ColourOf(UnderSleeves sleeves) =>
        sleeves switch
        {
            UnderSleeves.None => null,
            UnderSleeves.White => new(0.74f),
            _ => costume.Trousers,
        };

    public static Vector3 UnderSleeve(Vector3 p, Vector3 colour, Vector3 skin)
    {
        var arm = BodySide.ToArm(p);
        var folds = Ramp.Hill(arm.Y - 0.288f, 0.045f) * Noise.At(arm.X * 22, arm.Y * 95, arm.Z * 22);
        var cloth = colour * (1 + 0.22f * folds) * (1 - 0.42f * SoftStep.Between(0.030f, 0, arm.Y - Bodies.Clothes.Shirt.SleeveEnd));
        return Vector3.Lerp(Hem(cloth, arm.Y - 0.492f), skin, SoftStep.Between(0.4995f, 0.5005f, arm.Y));
    }

    public Vector3 PlainShirt(Vector3 p) => Cloth(p, ShirtPiece.Front);

    public Vector3 Trousers(Vector3 p)
    {
        // One broad stripe, because thin ones would break into dashes from afar.
        var stripe = Differs(costume.Second, costume.Trousers) ? costume.Second : costume.Third;
        return Trousers(p, MathF.Abs(p.X) > 0.11f ? SoftStep.Between(0.0265f, 0.0245f, MathF.Abs(p.Z + 0.006f)) : 0, stripe);
    }

    public Vector3 PlainTrousers(Vector3 p) => Trousers(p, 0, default);

    Vector3 Trousers(Vector3 p, float striped, Vector3 stripe)
    {
        var colour = Vector3.Lerp(costume.Trousers, stripe, striped);
        // The inside is darker. From afar, two legs that pass each other would look like one otherwise.
        var inside =
            SoftStep.Between(0.010f, -0.045f, MathF.Abs(p.X) - Bodies.Clothes.Trousers.Middle) * SoftStep.Between(0.86f, 0.74f, p.Y);
        colour *= Ramp.Mix(1.12f, 0.55f, inside);
        // The shirt's hem throws a shade on them.
        colour *= 1 - 0.45f * SoftStep.Between(-0.040f, -0.004f, p.Y - Bodies.Clothes.Shirt.HemAt(p));
        return Hem(colour, p.Y - 0.075f) * (1 + 0.05f * Noise.Layered(p * 35, 2));
    }

    public Vector3 Shoe(Vector3 p)
    {
        if (p.Y < Shoes.SoleTop)
            return p.Y < 0.0060f ? rubber : new Vector3(0.76f);
        var white = new Vector3(0.86f) * (1 + 0.03f * Noise.Layered(p * 60, 2));
        white *=
            1
            - 0.45f * SoftStep.Between(0.0022f, 0.0008f, MathF.Abs(p.Z - Shoes.ToeCap))
            - 0.5f * SoftStep.Between(0.0030f, 0.0005f, p.Y - Shoes.SoleTop);
        if (MathF.Abs(Shoes.Across(p)) < Shoes.Tongue && p.Z is > -0.01f and < Shoes.LacesTo && Shoes.Welt(p) > 0)
            return Vector3.Lerp(costume.Second * 0.75f, white, Shoes.Lace(p));
        var flash = MathF.Min(0.0075f - MathF.Abs(p.Z - 0.045f - (p.Y - 0.03f) * 0.9f), 0.0535f - p.Y);
        return Vector3.Lerp(
            white,
            costume.Second,
            MathF.Max(SoftStep.Between(-0.0008f, 0.0008f, flash), SoftStep.Between(-0.001f, 0.001f, MathF.Min(-0.070f - p.Z, p.Y - 0.042f)))
        );
    }

    public Vector3 LeatherShoe(Vector3 p) =>
        p.Y < Shoes.SoleTop ? night : new Vector3(0.045f, 0.025f, 0.018f) * (1 + 0.15f * Noise.At(p * 50));

    public Vector3 Cap(Vector3 p)
    {
        var q = Head.ToHead(p);
        var colour = costume.Cap * (1 + 0.04f * Noise.At(p * 300));
        colour *= 1 - 0.3f * SoftStep.Between(0.05f, 0.01f, Bodies.Headwear.Cap.Seam(q)) * SoftStep.Between(0.115f, 0.06f, q.Y);
        if (q.Y > 0.1205f)
            colour = costume.Second;
        return q.Z > 0.03f ? Badge.On(colour, new Vector2(-q.X * side, q.Y - 0.082f), 0.0471f) : colour;
    }

    public Vector3 Peak(Vector3 p) => costume.Cap;

    public Vector3 SunHat(Vector3 p)
    {
        var q = Head.ToHead(p);
        var colour = Vector3.Lerp(Canvas, costume.Cap, SoftStep.Between(0.0205f, 0.0185f, Bodies.Headwear.SunHat.AboveBrim(q)));
        return q.Z > 0.05f ? Badge.On(colour, new Vector2(-q.X * side, q.Y - 0.092f), 0.0340f) : colour;
    }

    public Vector3 Helmet(Vector3 p)
    {
        var q = Head.ToHead(p);
        var colour = costume.Cap * (1 + 0.03f * Noise.At(p * 60));
        colour = Vector3.Lerp(
            colour,
            Differs(costume.Second, costume.Cap) ? costume.Second : costume.Shirt,
            Bodies.Headwear.Helmet.Stripe(q)
        );
        colour *= 1 - 0.85f * Bodies.Headwear.Helmet.Slot(q);
        return q.Z > 0.05f ? Badge.On(colour, new Vector2(-q.X * side, q.Y - 0.084f), 0.0437f) : colour;
    }

    public Vector3 Pad(Vector3 p)
    {
        var m = BodySide.ToRight(p);
        if (Pads.BeforeEdge(p) < 0.008f)
            return costume.Cap * (1 + 0.1f * Noise.At(p * 80));
        var colour = new Vector3(0.80f, 0.81f, 0.83f) * (1 + 0.03f * Noise.Layered(p * 30, 3));
        colour *= 1 - 0.5f * SoftStep.Between(0.5f, 0.1f, Pads.Roll(p));
        colour = Vector3.Lerp(
            colour,
            onWhite,
            SoftStep.Between(0.0085f, 0.0075f, MathF.Min(MathF.Abs(p.Y - Pads.UnderKnee), MathF.Abs(p.Y - Pads.OverKnee)))
        );
        return Vector3.Lerp(
            colour,
            colour * new Vector3(0.80f, 0.74f, 0.58f),
            SoftStep.Between(0.22f, 0.07f, p.Y) * (0.4f + 0.5f * Noise.Layered(p * 22, 3))
        );
    }

    public Vector3 Glove(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var hand = Arm.FromWrist(arm);
        if (arm.Y < 0.531f)
            return Vector3.Lerp(costume.Cap, strap, SoftStep.Between(0.0068f, 0.0054f, MathF.Abs(arm.Y - 0.511f)));
        var towardsPalm = Hand.TowardsPalm(hand, Gloves.Padding, Gloves.Spread);
        var beforeThumb = MathF.Max(SoftStep.Between(0.080f, 0.088f, hand.Y), SoftStep.Between(0.034f, 0.022f, hand.Z));
        var back = SoftStep.Between(-0.004f, -0.010f, towardsPalm) * SoftStep.Between(0.016f, 0.036f, hand.Y) * beforeThumb;
        var colour = Vector3.Lerp(gloveWhite, costume.Cap, KnuckleRoll(hand, 0.0118f) * SoftStep.Between(-0.001f, -0.004f, towardsPalm));
        // Soft seams separate the rolls, and shade the fingers, so that it is seen as a hand even from afar.
        colour *= 1 - 0.45f * back * SoftStep.Between(0.60f, 0.25f, Gloves.Roll(hand));
        colour *= Vector3.Lerp(Vector3.One, gloveShade, Hand.BetweenFingers(hand, Gloves.Padding, Gloves.Spread));
        // The edge of the little finger is shaded, too. That separates the gloves of two hands on one bat.
        colour *= Vector3.Lerp(Vector3.One, gloveShade, SoftStep.Between(0.044f, 0.052f, Gloves.BesideMiddle(hand)));
        // The leather of the palm begins well inside the edge of the hand, where the two pictures of a glove meet.
        colour = Vector3.Lerp(colour, GlovePalm(hand), SoftStep.Between(0.0070f, 0.0090f, towardsPalm));
        return hand.X < 0 ? Makers.Mark(colour, new Vector2(hand.Z, hand.Y - 0.031f), 0.0165f, costume.Cap) : colour;
    }

    /// <summary>
    /// How much a point lies on the coloured roll in front of the knuckles. It ends before the edges of the hand, where a fist would fold
    /// it.
    /// </summary>
    static float KnuckleRoll(Vector3 hand, float thick)
    {
        var beside = MathF.Max(0, MathF.Abs(hand.Z + 0.002f) - 0.032f);
        return SoftStep.Between(0.0013f, -0.0013f, new Vector2(beside, Gloves.BeforeKnuckles(hand) - 0.0190f).Length() - thick);
    }

    static Vector3 GlovePalm(Vector3 hand) =>
        new Vector3(0.70f, 0.69f, 0.66f)
        * (1 + 0.03f * Noise.Layered(hand * 90, 2))
        * Vector3.Lerp(Vector3.One, gloveShade, 0.5f * Hand.BetweenFingers(hand, Gloves.Padding, Gloves.Spread));

    public Vector3 KeepersGlove(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var hand = Arm.FromWrist(arm);
        if (arm.Y < 0.535f)
            return Vector3.Lerp(costume.Cap, gloveWhite, SoftStep.Between(0.0080f, 0.0066f, MathF.Abs(arm.Y - 0.470f)));
        var seam = 1 - 0.7f * KeeperGlove.Groove(hand);
        var towardsPalm = KeeperGlove.TowardsPalm(hand);
        var catching = onWhite * (0.85f + 0.25f * SoftStep.Between(0, 0.4f, MathF.Sin(hand.Y * 900) * MathF.Sin(hand.Z * 900)));
        // In a single colour a glove would be a lump, and in white it would look like a batsman's.
        var tips = SoftStep.Between(0.1440f, 0.1465f, hand.Y + 1.6f * hand.Z * hand.Z);
        catching = Vector3.Lerp(catching, gloveWhite * 0.9f, tips);
        var back = Vector3.Lerp(
            onWhite,
            gloveWhite,
            MathF.Max(tips, KnuckleRoll(hand, 0.0130f) * SoftStep.Between(-0.008f, -0.010f, towardsPalm))
        );
        return Vector3.Lerp(back, catching, SoftStep.Between(0.0095f, 0.0115f, towardsPalm)) * seam;
    }

    Vector3 Cloth(Vector3 p, ShirtPiece piece)
    {
        p.X *= side;
        var (second, third) = Patterns.At(costume.Pattern, p, piece);
        var cloth = costume.Shirt * Prints.At(costume.Print, p);
        return Vector3.Lerp(Vector3.Lerp(cloth, costume.Second, second), costume.Third, third);
    }

    // Seen from the front, a cricketer's right hand is on the left.
    Vector3 Front(Vector3 colour, Vector3 p)
    {
        var x = -p.X * side;
        colour = Write(colour, new Vector2(x, p.Y - wordHeight), costume.Chest, 0.056f, 0.212f, chestLetters, behindChestLetters);
        colour = Write(colour, new Vector2(x, p.Y - wordHeight + 0.054f), costume.Sponsor, 0.029f, 0.20f, chestLetters, behindChestLetters);
        colour = Badge.On(colour, new Vector2(x - 0.080f, p.Y - 1.352f), 0.0640f);
        colour = Makers.Mark(colour, new Vector2(x + 0.080f, p.Y - 1.352f), 0.019f, mark);
        colour *= 1 - 0.4f * SoftStep.Between(0.0014f, 0.0006f, MathF.Abs(x)) * SoftStep.Between(1.395f, 1.40f, p.Y);
        return Vector3.Lerp(
            colour,
            costume.Third,
            SoftStep.Between(0.0045f, 0.0038f, new Vector2(x, MathF.Abs(p.Y - 1.440f) - 0.015f).Length())
        );
    }

    Vector3 Back(Vector3 colour, Vector3 p)
    {
        if (!costume.IsNumbered)
            return colour;
        var x = p.X * side * 1.04f;
        colour = Write(colour, new Vector2(x, p.Y - 1.050f), costume.Sponsor, 0.030f, 0.24f, costume.Lettering, costume.Shirt);
        colour = Write(colour, new Vector2(x, p.Y - 1.346f), name, 0.052f, 0.250f, costume.Lettering, costume.Shirt);
        return Write(colour, new Vector2(x, p.Y - 1.190f), number, 0.190f, 0.25f, costume.Lettering, costume.Shirt);
    }

    /// <param name="height">The height of the letters, unless that would make them too wide.</param>
    /// <param name="plain">The cloth without print, fold or shade. It decides for all letters alike whether they need a border.</param>
    public static Vector3 Write(Vector3 cloth, Vector2 at, string text, float height, float width, Vector3 colour, Vector3 plain)
    {
        // Tall letters, as on sports shirts.
        at.X *= Tallness;
        var squeezed = Math.Clamp(width * Tallness / (height * MathF.Max(0.1f, Lettering.Width(text))), Narrowest, 1);
        at.X /= squeezed;
        width /= squeezed;
        height = Fitted(text, height, width * Tallness);
        var border = 0.0012f + 0.022f * height;
        var distance = Lettering.Distance(at, text, height, reach: (border + Soft) / height);
        return distance < border + Soft ? Print(cloth, distance, border, colour, plain, isBordered: height > 0.1f) : cloth;
    }

    /// <summary>Letters get a border where they would hardly stand out from the cloth.</summary>
    static Vector3 Print(Vector3 cloth, float distance, float border, Vector3 colour, Vector3 plain, bool isBordered)
    {
        // Numbers always have one, because they are read from afar, and with the light behind them.
        if (isBordered || Contrast(plain, colour) < 0.25f)
            cloth = Vector3.Lerp(cloth, Outline(plain, colour), SoftStep.Between(border + Soft, border - Soft, distance));
        return Vector3.Lerp(cloth, colour, SoftStep.Between(Soft, -Soft, distance));
    }

    static Vector3 Outline(Vector3 cloth, Vector3 colour) =>
        MathF.Min(Contrast(cloth, Vector3.One), Contrast(colour, Vector3.One)) > 0.25f ? Vector3.One * 0.9f : night;

    /// <summary>The club's colour that stands out best from the cloth in the middle of the chest.</summary>
    static Vector3 Readable(Costume costume)
    {
        Vector3[] colours = [costume.Lettering, costume.Third, costume.Second, Vector3.One * 0.9f, night];
        return Array.Find(colours, c => Contrast(c, MiddleOfChest(costume)) > 0.42f);
    }

    static Vector3 MiddleOfChest(Costume costume)
    {
        var (second, third) = Patterns.At(costume.Pattern, new(0.02f, Patterns.WordsAt(costume.Pattern), 0.12f), ShirtPiece.Front);
        return Vector3.Lerp(Vector3.Lerp(costume.Shirt, costume.Second, second), costume.Third, third);
    }

    /// <summary>The shade of a seam, and the light on the cloth that rises beside it.</summary>
    static float Seam(float distance) =>
        1 - 0.34f * SoftStep.Between(0.0042f, 0.0010f, MathF.Abs(distance)) + 0.14f * Ramp.Hill(distance - 0.0070f, 0.0032f);

    static Vector3 Hem(Vector3 colour, float distance) => colour * (1 - 0.3f * SoftStep.Between(0.0014f, 0.0004f, MathF.Abs(distance)));

    static float Fitted(string text, float height, float width) => MathF.Min(height, width / MathF.Max(0.1f, Lettering.Width(text)));

    /// <summary>How far apart two colours look in brightness. Black and white are 1 apart.</summary>
    static float Contrast(Vector3 a, Vector3 b) => MathF.Abs(MathF.Sqrt(Light(a)) - MathF.Sqrt(Light(b)));

    static float Light(Vector3 colour) => Vector3.Dot(colour, new(0.30f, 0.59f, 0.11f));

    static bool Differs(Vector3 a, Vector3 b) => Vector3.Distance(a, b) > 0.18f;
}
