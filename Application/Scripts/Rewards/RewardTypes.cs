namespace Quandrel.Application.Rewards;

/// <summary>The kinds of rewards, as their screen names them.</summary>
public static class RewardTypes
{
    public const string HAT = "Hat";
    public const string PET = "Pet";
    public const string ITEM = "Item";
}
