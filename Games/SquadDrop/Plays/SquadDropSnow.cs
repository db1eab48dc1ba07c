/*
 * Replaces three values, two names and a troop, and inherits the whole play from SquadDrop.
 */
namespace Quandrel.Playtest;

using Quandrel.SquadDrop.Content;

/// <summary>The same on the frozen river.</summary>
public sealed class SquadDropSnow : SquadDrop
{
    protected override string Game => "Squad Drop Snow";

    protected override string Record => "squaddropsnow";

    protected override Troop Wrong => Troop.Runner;
}
