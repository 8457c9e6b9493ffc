namespace Zorvanta.Platform.Devices;

/// <summary>The social network whose members the game tells about itself.</summary>
public interface ISocialNetwork
{
    void Initialize();
}
