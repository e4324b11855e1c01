namespace Brindlex.Ui;

public enum TextCasing
{
    Default,
    Lowercase,
    Uppercase,
}

/// <summary>Keeps the label that it is added to at the translation of a key.</summary>
public sealed class LocalizedText(string translationKey, TextCasing casing = TextCasing.Default) : Component
{
    Label? label;
    object?[] lastValues = [];

    /// <summary>Where the placeholders' arguments come from, in order.</summary>
    public Func<object?>[] Values { get; init; } = [];

    /// <summary>When off, <see cref="Values"/> are asked in every frame.</summary>
    public bool Lazy { get; init; } = true;

    public string TranslationKey
    {
        get => translationKey;
        set
        {
            translationKey = value;
            UpdateText();
        }
    }

    public void UpdateText()
    {
        if (label == null)
            return;
        var text = TranslationStore.GetTranslation(translationKey, lastValues);
        label.Text = casing switch
        {
            TextCasing.Uppercase => text.ToUpper(),
            TextCasing.Lowercase => text.ToLower(),
            _ => text,
        };
    }

    /// <summary>Translates again if an argument has changed.</summary>
    public void Check()
    {
        var changed = false;
        for (var i = 0; i < lastValues.Length; i++)
        {
            var value = Values[i]();
            changed |= !Equals(value, lastValues[i]);
            lastValues[i] = value;
        }
        if (changed)
            UpdateText();
    }

    protected override void Created()
    {
        label = Node.Get<Label>();
        lastValues = Array.ConvertAll(Values, value => value());
        UpdateText();
    }

    protected override void Update()
    {
        if (!Lazy)
            Check();
    }
}
