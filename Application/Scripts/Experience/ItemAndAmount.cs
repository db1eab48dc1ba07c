namespace Quandrel.Application.Experience;

/// <summary>So many of something.</summary>
public sealed class ItemAndAmount
{
    public string Id = "";
    public int Amount;
}
