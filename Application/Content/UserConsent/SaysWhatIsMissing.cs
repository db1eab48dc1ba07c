namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>A key that cannot be pressed yet says in its own place what it waits for.</summary>
internal sealed class SaysWhatIsMissing : Component
{
    private string usual = "";

    public required Button Key { get; init; }
    public required Label Text { get; init; }
    public required string Missing { get; init; }

    protected override void OnCreated() => usual = Text.Text;

    protected override void OnLateUpdate() => Text.Text = Key.Interactable ? usual : Missing;
}
