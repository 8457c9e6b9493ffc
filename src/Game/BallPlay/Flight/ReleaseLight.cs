using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// The way of a ball that is being bowled, in a picture of the bowler who lets it go: over his head in his hand, and on out of it. One sees
/// where it comes from and where it goes, however still the moment stands.
/// </summary>
sealed class ReleaseLight
{
    // How much of its way glows.
    const float Tail = 18;

    // It fades from point to point: they are so far apart however slow it is.
    const float Step = 3;

    // His arm swings round fast before time slows down, and leaves few points there. They are joined by a bow.
    const int Rounding = 3;

    // While he leaps, the ball is still at his chest, and its way there would be a loop. It glows as his arm comes over.
    const float OverChest = 17;

    readonly BrightWay light = new();
    readonly List<Vector3> way = [];

    public ReleaseLight() => light.Hide();

    public IReadOnlyList<Trail> Trails => light.Trails;

    /// <summary>Remembers where the ball has been, seen or not.</summary>
    public void Follow(Vector3 place)
    {
        if (way.Count > 1 && Vector3.Distance(way[^2], place) < Step)
            way.RemoveAt(way.Count - 1);
        way.Add(place);
        BallTail.Shorten(way, Tail);
    }

    public void Show(float radius)
    {
        if (way is not [.., { Y: > OverChest }])
        {
            Hide();
            return;
        }
        light.Points.Clear();
        light.Points.AddRange(way);
        for (int i = 0; i < Rounding; i++)
            Round(light.Points);
        light.Show(radius, 1);
    }

    public void Hide() => light.Hide();

    /// <summary>In a replay its way is known.</summary>
    public void Retrace(IEnumerable<Vector3> known)
    {
        Forget();
        foreach (var place in known)
            Follow(place);
    }

    /// <summary>The next picture is another one.</summary>
    public void Forget() => way.Clear();

    // Cuts every corner.
    static void Round(List<Vector3> points)
    {
        for (int i = points.Count - 2; i > 0; i--)
        {
            var corner = points[i];
            points[i] = Vector3.Lerp(corner, points[i + 1], 0.25f);
            points.Insert(i, Vector3.Lerp(corner, points[i - 1], 0.25f));
        }
    }
}
