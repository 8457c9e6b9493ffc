using Zorvanta.Desktop;
using Zorvanta.Desktop.Gallery;

return args switch
{
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    _ => PlayCommand.Run(args),
};
