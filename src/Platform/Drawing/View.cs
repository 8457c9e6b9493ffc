using System.Collections.Concurrent;

namespace Zorvanta.Platform.Drawing;

/// <summary>
/// Everything that can be seen in a frame. Each thing adds itself, and later takes itself away; a renderer draws what it finds, and a
/// headless game has none.
/// </summary>
public sealed class View
{
    public Camera Camera { get; set; } = new();

    public Light Light { get; set; } = new();

    /// <summary>The key light casts real shadows, where the level of graphics has them. Otherwise it leaves soft ones.</summary>
    public bool HasHardShadows { get; set; } = true;

    /// <summary>Where the play takes place; null shows the sky alone.</summary>
    public Ground? Ground { get; set; }

    public Crowd Crowd { get; } = new();

    /// <summary>What the ground's big screens show. A new picture replaces the old one.</summary>
    public PictureData? BigScreen { get; set; }

    public List<Figure> Figures { get; } = [];

    /// <summary>Bodies that will soon be seen. Like those of figures out of sight, they are kept ready to draw.</summary>
    public List<BodyModel> Expected { get; } = [];

    /// <summary>A body's pictures have reached the renderer: until then nobody sees it.</summary>
    public Predicate<BodyModel> CanDraw { get; set; } = static _ => true;

    public List<Prop> Props { get; } = [];

    public List<Trail> Trails { get; } = [];
    public List<Particle> Particles { get; } = [];
    public List<Inset> Insets { get; } = [];

    /// <summary>A match goes on in it: photos wait for a page that covers it, since each would make a frame late.</summary>
    public bool IsLive { get; set; }

    /// <summary>Pictures that wait to be taken, also when the next scene begins; a window takes one a frame. Any thread may add some.</summary>
    public ConcurrentQueue<Photo> Photos { get; init; } = [];

    /// <summary>Requests for a picture of the whole window, with its interface, as soon as this frame is drawn.</summary>
    public Queue<Action<PictureData>> Screenshots { get; } = [];

    /// <summary>Seconds that move the crowd, the flags and the clouds.</summary>
    public float Time { get; set; }

    /// <summary>Nothing in it moves for now: it need not be drawn again.</summary>
    public bool IsAtRest { get; set; }

    /// <summary>This moment is worth no picture: the game plays on to the next one that is.</summary>
    public bool IsPassedOver { get; set; }
}
