using SkiaSharp;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>A place for an advert. It shows one of the game's own posters until it gets a campaign's picture.</summary>
abstract class AdUnit : Component
{
    public enum AD_TYPE
    {
        /// <summary>A small button that opens the engagement window.</summary>
        BUTTON_UI,

        ENGAGEMENT_UI,

        TEXTURE,
    }

    ILook? housePoster;

    public AD_TYPE AdType { get; set; }

    public string AdUnitname { get; set; } = "";

    public string CampaignId { get; set; } = "";

    public int Poster { get; set; }

    public AdPicture? Picture { get; private set; }

    public ILook Look => Picture ?? (housePoster ??= new PosterLook(Poster));

    /// <summary>The page to which its window leads. Without one, the window's picture is only looked at.</summary>
    protected abstract string Address { get; }

    bool IsButton => AdType == AD_TYPE.BUTTON_UI || (AdType == AD_TYPE.ENGAGEMENT_UI && WebAddress.Parse(Address) != null);

    protected ClientManager Client => Require<ClientManager>();

    /// <summary>If a download fails, the unit stays as it was.</summary>
    public void SetSprite(string url)
    {
        Client.Await(AdPicture.Download(Client.Connection, url), Take, this);

        void Take(AdPicture? picture)
        {
            if (picture == null)
                Host.Log.Note("Download failed");
            Picture = picture ?? Picture;
        }
    }

    /// <summary>Shows the unit, unless it is switched off. Returns whether it was clicked.</summary>
    public bool Show(Ui ui, Box box)
    {
        if (!Object.IsAwake)
            return false;
        var state = ui.Control(AdUnitname, box, out bool clicked, enabled: IsButton);
        ui.Show(new UnitLook(Look, state == ControlState.Focused), box);
        return clicked;
    }

    /// <summary>
    /// Shows the unit at full size over the dimmed screen, with a button that closes it. Returns whether the picture was clicked.
    /// </summary>
    public bool ShowAsWindow(Ui ui, Action close)
    {
        ui.Fill(new Dim(0.8f));
        bool clicked = Show(ui, Layout.Content.CenteredAcross(Layout.Content.Height * Ui.Width / Ui.Height));
        if (ui.Button("CLOSE", Layout.Foot.CenteredAcross(320), Weight.Primary, Icon.Close))
            close();
        return clicked;
    }

    readonly record struct UnitLook(ILook Picture, bool HasFocus) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (HasFocus)
                canvas.Box(-8, -8, width + 16, height + 16, Brush.Stroke(Tone.Chalk, 4));
            canvas.Save();
            canvas.ClipRect(new(0, 0, width, height));
            canvas.Scale(width / Ui.Width, height / Ui.Height);
            Picture.Paint(canvas, Ui.Width, Ui.Height);
            canvas.Restore();
        }
    }
}
