namespace Quandrel.Runtime;

/// <summary>A component that hears the named events of clips played on its own object.</summary>
public interface IClipListener
{
    void OnClipEvent(string name);
}
