using Zorvanta.Desktop;
using Zorvanta.Desktop.Gallery;
using Zorvanta.Desktop.Interface.Style;

return args switch
{
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    ["style", .. var rest] => StyleCommand.Run(rest),
    _ => PlayCommand.Run(args),
};
