namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Pairs of letters that are set closer, as a share of the type's size.</summary>
static class Kerning
{
    static readonly Dictionary<(char, char), float> pairs = [];

    static Kerning()
    {
        Add(0.045f, "AV VA AT TA AY YA LT LV LY PA FA TJ");
        Add(0.025f, "AW WA AC AO CA OA RT RV RY TO OT YO OY VO OV PO DA KO LO LC CT Te Ta To Ya Yo Va Vo Wa We Av Ay 7.");
    }

    public static float Of(char left, char right) => pairs.GetValueOrDefault((left, right));

    static void Add(float tight, string list)
    {
        foreach (string pair in list.Split(' '))
            pairs[(pair[0], pair[1])] = tight;
    }
}
