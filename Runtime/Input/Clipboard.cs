namespace Quandrel.Runtime;

/// <summary>What was copied last, for other programs too where there is a window.</summary>
public sealed class Clipboard
{
    private string text = "";

    /// <summary>Raised with every new text.</summary>
    public event Action<string>? Copied;

    public static Clipboard Current => World.Current.Get<Clipboard>();

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Copied?.Invoke(value);
        }
    }
}
