using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tests.Art.Grounds;

public class SpectatorPictureTests
{
    [Fact]
    public void Everybody_is_seen_in_every_pose()
    {
        var picture = SpectatorPicture.Of(new AssetFolder(Path.Combine(AppContext.BaseDirectory, "assets")));

        for (int place = 0; place < SpectatorPicture.Persons * SpectatorPicture.Poses; place++)
        {
            int x = place % SpectatorPicture.Persons * picture.Width / SpectatorPicture.Persons;
            int y = place / SpectatorPicture.Persons * picture.Height / SpectatorPicture.Poses;

            // The first pixel of a person's place tells how far he fills it, with 255 for the whole place.
            var first = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3);
            var (left, right, up) = (first[0], first[1], first[2]);
            Assert.InRange(left + right, 60, 254);
            Assert.InRange(up, 90, 252);
        }
    }
}
