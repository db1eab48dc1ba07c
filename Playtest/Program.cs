using Quandrel.Playtest;

return args is ["look", .. var rest] ? Look.Run(rest) : PlayCommand.Run(args);
