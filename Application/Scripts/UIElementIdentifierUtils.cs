namespace Quandrel.Application;

using Quandrel.Runtime;

/// <summary>Finds named elements.</summary>
public static class UIElementIdentifierUtils
{
    /// <summary>Searches anew at each iteration, switched-off elements too.</summary>
    public static IEnumerable<UIElementIdentifier> FindIdentifiersByString(string identifier)
    {
        foreach (var element in Scenes.FindAll<UIElementIdentifier>(includeInactive: true))
            if (element.Id == identifier) yield return element;
    }
}
