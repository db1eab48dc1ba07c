namespace Quandrel.Playtest;

using Quandrel.Application.UI;

/// <summary>The bell's screen: how often it was rung before, and what rings it.</summary>
/// <param name="ring">Answers with the new count.</param>
public sealed class BellUIHandle(Func<int> ring, int rings) : UIHandle
{
    public const string KEY = "Playtest/Bell";

    public Func<int> Ring { get; } = ring;

    public int Rings { get; } = rings;

    public override string AddressableKey => KEY;

    public override bool IsBlockingLowerUI => true;
}
