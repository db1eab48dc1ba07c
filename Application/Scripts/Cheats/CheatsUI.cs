/*
 * Offers in a dropdown the page templates that at least one controller fills, and keeps at most
 * one page alive. Setup gathers the names and shows the first; each later choice goes through
 * UpdatePage, which destroys the old page, creates the new one and lets the controllers fill it.
 * Pages are found by the name of their template, so names have to differ.
 */
namespace Quandrel.Application.Cheats;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shows one page at a time, out of those that somebody fills.</summary>
public sealed class CheatsUI : Component
{
    public required Dropdown _cheatPagesDropdown;
    public required SceneObject _cheatsPagesContainer;

    /// <summary>Each with a <see cref="CheatsPageUI"/> on its root.</summary>
    public required IReadOnlyList<Template> _cheatsPagesTemplates;

    private Option<CheatsPageUI> _currentPage;
    private readonly List<ICheatsPageController> _cheatsPageControllers = [];

    public void Setup(IEnumerable<ICheatsPageController> cheatsPageControllers, Option<Type> preferredCheatsPageUI)
    {
        _cheatsPageControllers.Clear();
        _cheatsPageControllers.AddRange(cheatsPageControllers);
        var names = new List<string>();
        foreach (var template in _cheatsPagesTemplates)
        {
            // Asks the inert template, so no page has to be created to learn its class.
            var page = template.Inert.Require<CheatsPageUI>();
            if (!_cheatsPageControllers.Exists(controller => controller.IsSettingUpUI(page))) continue;
            // The preferred page goes to the front, the others keep the order of the templates:
            // with A, B, C and C preferred, the list reads C, A, B.
            names.Insert(preferredCheatsPageUI.Is(page.GetType()) ? 0 : names.Count, template.Inert.Name);
        }

        // Removed before it is added, so that a repeated Setup leaves a single handler.
        _cheatPagesDropdown.Changed -= HandleDropdownValueChanged;
        _cheatPagesDropdown.Changed += HandleDropdownValueChanged;
        _cheatPagesDropdown.SetOptions(names);
        if (names.Count > 0) UpdatePage(names[0]);
    }

    private void HandleDropdownValueChanged(int index) => UpdatePage(_cheatPagesDropdown.Options[index]);

    private void UpdatePage(string name)
    {
        foreach (var shown in _currentPage) shown.Object.Destroy();
        _currentPage = default;
        // An unknown name ends here, with the old page gone and none in its place.
        if (_cheatsPagesTemplates.FirstOrDefault(template => template.Inert.Name == name) is not { } template) return;
        var page = template.Create(_cheatsPagesContainer).Require<CheatsPageUI>();
        // Several controllers may fill the same page, in the order of their registration.
        foreach (var controller in _cheatsPageControllers)
            if (controller.IsSettingUpUI(page)) controller.SetupUI(page);
        _currentPage = page.ToOption();
    }
}
