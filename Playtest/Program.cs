using Quandrel.Playtest;

return args switch
{
    ["look", .. var rest] => Look.Run(rest),
    _ => Fail(),
};

static int Fail()
{
    Console.Error.WriteLine("Say what to do: look KEY [--picture FILE] [--time SECONDS]");
    return 2;
}
