using Zorvanta.Desktop;

return args switch
{
    _ => PlayCommand.Run(args),
};
