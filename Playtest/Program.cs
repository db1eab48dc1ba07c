/*
 * Chooses a tool by the first argument and passes it the rest; anything else goes whole to
 * PlayCommand.
 */
using Quandrel.Playtest;

return args switch
{
    ["look", .. var rest] => Look.Run(rest),
    ["torture", .. var rest] => Torture.Run(rest),
    ["balance", .. var rest] => BalanceCommand.Run(rest),
    ["contests", .. var rest] => ContestsCommand.Run(rest),
    ["races", .. var rest] => RacesCommand.Run(rest),
    ["guests", .. var rest] => GuestsCommand.Run(rest),
    _ => PlayCommand.Run(args),
};
