using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>An emoji on the screen. It makes a sound when it appears, and plays its frames forwards and backwards.</summary>
sealed class SpriteAnim : Component
{
    const string SoundFolder = "sounds/emojis/";
    const float MAX_DELAY = 0.2f;

    // Whether the frames are played forwards at the moment, and which is next.
    bool grow = true;
    int texturePointer;

    double nextFrameAt;

    public EmojiLook Shown { get; private set; }

    public void SetSprites(int id)
    {
        Shown = new((Emoji)id, 0);
        grow = true;
        texturePointer = 0;
        nextFrameAt = 0;
    }

    public void Show(Ui ui, Box box, string name)
    {
        float seen = ui.Opened(name, Object.IsAwake);
        ui.Show(Shown, box.Moved(0, (1 - Ease.Settle(seen)) * Space.Margin), seen);
    }

    // The sound is played even if the sound effects are switched off.
    protected override void OnSwitchedOn()
    {
        var voice = Object.Require<AudioSource>();
        voice.Volume = Host.Preferences.Get(SFXManager.VolumeKey, 1f);
        voice.PlayOnce(SoundFolder + (int)Shown.Emoji);
    }

    protected override void OnFrame()
    {
        if (Time.Now <= nextFrameAt)
            return;
        Shown = Shown with { Frame = texturePointer };
        int next = texturePointer + (grow ? 1 : -1);
        if (next is < 0 or EmojiLook.Frames)
            grow = !grow;
        else
            texturePointer = next;
        nextFrameAt = Time.Now + MAX_DELAY;
    }
}
