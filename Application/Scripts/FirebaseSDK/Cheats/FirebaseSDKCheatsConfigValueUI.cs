/*
 * Drives one row of the console's list of remote values as a small state machine. The page calls a
 * Setup method, which stores the values and shows a mode; the buttons then lead into editing and
 * back to RestingMode. The row keeps its own copy in _value and _override and stores nothing
 * lastingly: its events tell the page what to write or remove. Show derives the visible elements
 * from the mode.
 */
namespace Quandrel.Application.FirebaseSDK.Cheats;

using System.Globalization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The row of one key: where its value comes from, and what can be done about it.</summary>
public sealed class FirebaseSDKCheatsConfigValueUI : Component
{
    /// <summary>
    /// Indexed by ConfigValue.Kind, and Typed reads the dropdown by the same numbers: 0 text, 1
    /// number, 2 flag. The orders have to stay equal.
    /// </summary>
    private static readonly string[] Kinds = ["Text:", "Number:", "Flag:"];

    public required Label _keyLabel;
    public required TextField _keyInputField;
    public required SceneObject _bannerFromFirebase;
    public required SceneObject _bannerLocalOverride;
    public required SceneObject _bannerLocalKey;
    public required Dropdown _typeDropdown;
    public required Label _typeLabel;
    public required Label _valueLabel;
    public required TextField _stringInputField;
    public required TextField _doubleInputField;
    public required Toggle _boolToggle;
    public required Button _createButton;
    public required Button _overrideButton;
    public required Button _resetButton;
    public required Button _editButton;
    public required Button _deleteButton;
    public required Button _saveButton;
    public required Button _cancelButton;

    /// <summary>
    /// A value typed for a remote key goes into _override; a local key keeps its value in _value
    /// and has no override.
    /// </summary>
    private ConfigValue _value, _override;
    private bool _isFromFirebase;

    /// <summary>A new key, with its first value.</summary>
    public event Action<string, ConfigValue>? AddLocal;

    public event Action<ConfigValue>? Save;

    public event Action? Reset;

    public event Action? RemoveKey;

    /// <summary>What a row is about.</summary>
    public enum Mode
    {
        Template,
        FromFirebase,
        Override,
        LocalKey,
        Editing,
    }

    /// <summary>What counts at present.</summary>
    private ConfigValue Current => _override.HasValue ? _override : _value;

    /// <summary>
    /// After a reset, for example, _override is empty and a remote key falls back from Override to
    /// FromFirebase.
    /// </summary>
    private Mode RestingMode => _override.HasValue ? Mode.Override : _isFromFirebase ? Mode.FromFirebase : Mode.LocalKey;

    /// <summary>None while the number cannot be read.</summary>
    private ConfigValue Typed => _typeDropdown.Value switch
    {
        1 =>
            double.TryParse(_doubleInputField.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
                    && double.IsFinite(number)
                ? new(default, new(number), default) : default,
        2 => new(default, default, new(_boolToggle.IsOn)),
        _ => new(new(_stringInputField.Text), default, default),
    };

    public void SetupAsTemplate()
    {
        // The dropdown and the toggle keep their last setting; Show then picks the input that fits
        // the dropdown.
        _keyInputField.Text = _stringInputField.Text = _doubleInputField.Text = "";
        Show(Mode.Template);
    }

    public void SetupFromFirebase(string key, ConfigValue value, ConfigValue localOverride)
    {
        (_keyLabel.Text, _value, _override, _isFromFirebase) = (key, value, localOverride, true);
        Show(RestingMode);
    }

    /// <summary>
    /// Relies on _override and _isFromFirebase still having their defaults, which makes LocalKey
    /// the resting mode. It therefore needs a fresh row, not one set up from the service.
    /// </summary>
    public void SetupFromLocal(string key, ConfigValue value)
    {
        (_keyLabel.Text, _value) = (key, value);
        Show(RestingMode);
    }

    protected override void OnCreated()
    {
        // A number that cannot be read does not stop the creation: "abc" typed as a number adds
        // the key with 0.
        _createButton.Clicked += () =>
            AddLocal?.Invoke(_keyInputField.Text, Typed is { HasValue: true } typed ? typed : new(default, new(0), default));
        _overrideButton.Clicked += Edit;
        _editButton.Clicked += Edit;
        _cancelButton.Clicked += () => Show(RestingMode);
        _saveButton.Clicked += OnSaveButtonClicked;
        _resetButton.Clicked += OnResetButtonClicked;
        _deleteButton.Clicked += () =>
        {
            RemoveKey?.Invoke();
            Object.Destroy();
        };
        // True fits because the dropdown is offered on the template alone; Edit sets it too, but
        // calls Show afterwards.
        _typeDropdown.Changed += _ => ShowInput(true);
    }

    private void Edit()
    {
        // The dropdown is hidden while editing, yet Typed and ShowInput read it. Setting it here
        // makes an edit keep the kind of the current value.
        _typeDropdown.Value = Current.Kind;
        _stringInputField.Text = Current.Text.GetOrElse("");
        // Written with the invariant culture because Typed reads it so; 1.5 keeps its point in
        // every locale.
        _doubleInputField.Text = Current.Number.Match(static number => number.ToString(CultureInfo.InvariantCulture), static () => "");
        _boolToggle.IsOn = Current.Flag.IsTrue();
        Show(Mode.Editing);
    }

    private void OnSaveButtonClicked()
    {
        // If the number cannot be read, nothing is saved: the row goes back to its former value
        // and Save is not raised.
        if (Typed is { HasValue: true } typed)
        {
            // Has to precede Show, which reads Current and RestingMode; a remote key thereby
            // changes from FromFirebase to Override.
            if (_isFromFirebase) _override = typed;
            else _value = typed;
            Save?.Invoke(typed);
        }

        Show(RestingMode);
    }

    private void OnResetButtonClicked()
    {
        _override = default;
        Reset?.Invoke();
        Show(RestingMode);
    }

    private void Show(Mode mode)
    {
        bool isTyped = mode is Mode.Template or Mode.Editing;
        // An empty value has Kind 0 and would be shown as "Disabled", so HasValue is asked first
        // and both labels stay blank.
        _typeLabel.Text = Current.HasValue ? Kinds[Current.Kind] : "";
        _valueLabel.Text = Current.HasValue ? Current.Shown : "";
        foreach (var (element, isShown) in ((Component, bool)[])
        [
            (_keyInputField, mode == Mode.Template), (_typeDropdown, mode == Mode.Template), (_createButton, mode == Mode.Template),
            (_keyLabel, mode != Mode.Template), (_typeLabel, mode != Mode.Template), (_valueLabel, !isTyped),
            (_overrideButton, mode == Mode.FromFirebase), (_resetButton, mode == Mode.Override),
            (_editButton, mode is Mode.Override or Mode.LocalKey),
            (_deleteButton, mode == Mode.LocalKey), (_saveButton, mode == Mode.Editing), (_cancelButton, mode == Mode.Editing),
        ]) element.Object.SetActive(isShown);
        _bannerFromFirebase.SetActive(mode == Mode.FromFirebase);
        _bannerLocalOverride.SetActive(mode == Mode.Override);
        _bannerLocalKey.SetActive(mode == Mode.LocalKey);
        ShowInput(isTyped);
    }

    private void ShowInput(bool isTyped)
    {
        _stringInputField.Object.SetActive(isTyped && _typeDropdown.Value == 0);
        _doubleInputField.Object.SetActive(isTyped && _typeDropdown.Value == 1);
        _boolToggle.Object.SetActive(isTyped && _typeDropdown.Value == 2);
    }
}
