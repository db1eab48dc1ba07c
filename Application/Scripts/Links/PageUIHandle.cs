namespace Quandrel.Application.Links;

using Quandrel.Application.UI;

/// <summary>A page to be read within the game.</summary>
public sealed class PageUIHandle(string title, string text) : UIHandle
{
    public override string AddressableKey => "Application/PageUI";

    public override bool IsBlockingLowerUI => true;

    public string Title { get; } = title;

    public string Text { get; } = text;
}
