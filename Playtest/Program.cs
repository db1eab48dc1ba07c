using Quandrel.Playtest;

return args switch
{
    ["look", .. var rest] => Look.Run(rest),
    ["torture", .. var rest] => Torture.Run(rest),
    _ => PlayCommand.Run(args),
};
