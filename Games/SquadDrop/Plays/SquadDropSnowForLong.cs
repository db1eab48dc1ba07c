namespace Quandrel.Playtest;

/// <summary>The same on the frozen river.</summary>
public sealed class SquadDropSnowForLong : SquadDropForLong
{
    protected override string Game => "Squad Drop Snow";

    protected override string Record => "squaddropsnow";
}
