namespace Zorvanta.Game.Umpiring;

/// <summary>Films the umpire as he signals, with those whom his signal is about.</summary>
interface ISignalScenes
{
    void Show(Umpire.Signal signal);
}
