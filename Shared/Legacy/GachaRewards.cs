/// <summary>All that a draw may bring. Companions are templates of an <see cref="NPC"/>.</summary>
public sealed record GachaRewards
{
    public GachaReward[] gRewards { get; init; } = [];
}
