namespace Quandrel.Application.Cheats;

using Quandrel.Runtime;

/// <summary>Base of all pages of the console. The name of a page's object is its title.</summary>
public abstract class CheatsPageUI : Component;
