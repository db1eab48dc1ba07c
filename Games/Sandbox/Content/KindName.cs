namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Writes below a block of the bag what it is.</summary>
public sealed class KindName : Component
{
    private const string Prefix = "Block ";

    public required InventoryButton Button { get; init; }
    public required Label Text { get; init; }

    protected override void OnStarted() => Text.Text = Of(Button.id);

    public static string Of(string block) => block.Replace(Prefix, "", StringComparison.Ordinal);
}
