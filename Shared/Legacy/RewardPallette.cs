using Quandrel.Runtime;

/// <summary>The things that a draw of rewards can bring.</summary>
public sealed record RewardPallette
{
    public Template[] Rewards { get; init; } = [];
}
