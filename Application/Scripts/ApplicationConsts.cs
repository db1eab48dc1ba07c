namespace Quandrel.Application;

public static class ApplicationConsts
{
    /// <summary>The thing at home through which one comes to the games.</summary>
    public const string PORTAL_ITEM_ID = "Portal Runner";
}
