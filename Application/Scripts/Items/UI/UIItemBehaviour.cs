namespace Quandrel.Application.Items.UI;

using Quandrel.Application.UI.Utils;

/// <summary>Fits an item into a screen.</summary>
public sealed class UIItemBehaviour : UIModelBehaviour;
