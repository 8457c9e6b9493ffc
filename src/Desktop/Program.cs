using Zorvanta.Desktop;
using Zorvanta.Desktop.Bench;
using Zorvanta.Desktop.Gallery;
using Zorvanta.Desktop.Interface.Style;
using Zorvanta.Desktop.Simulate;

return args switch
{
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    ["style", .. var rest] => StyleCommand.Run(rest),
    ["bench", .. var rest] => BenchCommand.Run(rest),
    ["simulate", .. var rest] => SimulateCommand.Run(rest),
    _ => PlayCommand.Run(args),
};
