namespace Quandrel.Application;

using Quandrel.Runtime;

/// <summary>Names an element so that tutorials of other features can point at it.</summary>
public sealed class UIElementIdentifier : Component
{
    public string _id = "";

    public string Id => _id;
}
