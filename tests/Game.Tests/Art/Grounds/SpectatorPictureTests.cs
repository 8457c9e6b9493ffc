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
            var reach = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3);

            Assert.InRange(reach[0] + reach[1], 60, 254);
            Assert.InRange(reach[2], 90, 252);
        }
    }
}
