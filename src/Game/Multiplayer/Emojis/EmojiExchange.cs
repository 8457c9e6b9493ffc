/*
 * Runs the emojis of a duel. The picker hands the chosen number to OnEmojiSelected, which only
 * sends it through the room; a picture appears when ShowEmoji is called. Each player has one
 * SpriteAnim, and both hang on a shared layer that starts hidden. Showing switches on the layer
 * and the emoji, and a timed call switches both off again.
 */
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>Sends the player's emojis, and shows both players' emojis.</summary>
sealed class EmojiExchange : Component
{
    const float EMOJI_SHOWTIME = 5;

    SceneObject layer = null!;
    SpriteAnim playerEmoji = null!;
    SpriteAnim oppoEmoji = null!;

    /// <summary>The player can send an emoji when his last one has gone.</summary>
    public bool CanSend => !playerEmoji.Object.IsOn;

    public static void AddTo(SceneObject duel)
    {
        var layer = Hidden(duel, "emojis");
        duel.Add<EmojiPicker>();
        duel.Add<EmojiExchange>(exchange =>
        {
            exchange.layer = layer;
            exchange.playerEmoji = Emoji();
            exchange.oppoEmoji = Emoji();
        });

        // Each emoji is hidden before its SpriteAnim is added, because that component plays a
        // sound when switched on and has no emoji to name yet.
        SpriteAnim Emoji() =>
            Hidden(layer, "emoji").Add<AudioSource>(static voice => voice.Group = SoundGroup.Buttons).Object.Add<SpriteAnim>();
    }

    public void OpenEmojiPanel()
    {
        if (CanSend)
            Require<EmojiPicker>().Open();
    }

    public void CloseEmojiPanel() => Require<EmojiPicker>().Close();

    public void OnEmojiSelected(int id)
    {
        Require<RoomClient>().Call(RemoteCall.ShowEmoji, Wire.Text(id));
        CloseEmojiPanel();
    }

    public void ShowEmoji(int emojiId, bool isOwn)
    {
        // Numbers outside the enum, such as 0 or 7, are dropped here, since the number also names
        // a sound file.
        if (!Enum.IsDefined((Emoji)emojiId))
            return;
        var emoji = isOwn ? playerEmoji : oppoEmoji;
        // This has to come before the object is switched on, because the sound is picked from the
        // emoji set here.
        emoji.SetSprites(emojiId);
        layer.IsOn = true;
        emoji.Object.IsOn = true;
        After(EMOJI_SHOWTIME, () => CloseEmoji(emoji));
    }

    public void Show(Ui ui, Box own, Box other)
    {
        playerEmoji.Show(ui, own, "own emoji");
        oppoEmoji.Show(ui, other, "other emoji");
    }

    static SceneObject Hidden(SceneObject parent, string name)
    {
        var child = parent.AddChild(name);
        child.IsOn = false;
        return child;
    }

    /// <summary>Hides an emoji. If the other player's was sent later, that goes too, because both lie on one layer.</summary>
    void CloseEmoji(SpriteAnim emoji)
    {
        emoji.Object.IsOn = false;
        layer.IsOn = false;
    }
}
