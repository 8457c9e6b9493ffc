using System.CommandLine;
using Zorvanta.Desktop.Bench;
using Zorvanta.Desktop.Film;
using Zorvanta.Desktop.Gallery;
using Zorvanta.Desktop.Interface.Style;
using Zorvanta.Desktop.Online;
using Zorvanta.Desktop.Play;
using Zorvanta.Desktop.Simulate;

var program = new RootCommand("Zorvanta: cricket under floodlights. Without a command, it opens the window and plays.")
{
    GalleryCommand.Create(),
    FilmCommand.Create(),
    StyleCommand.Create(),
    BenchCommand.Create(),
    SimulateCommand.Create(),
    TrialCommand.Create(),
    ServerCommand.Create(),
};
PlayCommand.AddTo(program);

// InvokeAsync won't do, because a window belongs to the thread on which the program started.
return program.Parse(args).Invoke(new InvocationConfiguration { ProcessTerminationTimeout = null });
