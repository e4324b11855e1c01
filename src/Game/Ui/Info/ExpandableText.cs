namespace Brindlex.Ui;

/// <summary>A shortened amount that shows all its digits when tapped.</summary>
public sealed class ExpandableText : ZButton
{
    ExpandableTextBubble? bubble;
    ScrollArea? parentScrollRect;

    public ExpandableText(ZText text)
    {
        TextComponent = Add(text);
        Animates = false;
        ButtonSound = "showInfoBubble";
        Touchable = false;
        SetAction(Expand);
    }

    public ZText TextComponent { get; }
    public string? ExpandedAmount { get; private set; }
    public bool HasExpandedAmount => ExpandedAmount != null;

    /// <param name="expandedAmount">With none, taps go through it.</param>
    public void SetText(string displayAmount, string? expandedAmount)
    {
        TextComponent.Text = displayAmount;
        ExpandedAmount = expandedAmount;
        Touchable = expandedAmount != null;
    }

    /// <summary>The bubble closes when this moves.</summary>
    public void SetParentScrollRect(ScrollArea scrollArea) => parentScrollRect = scrollArea;

    void Expand()
    {
        if (ExpandedAmount == null)
            return;
        bubble ??= Add(new ExpandableTextBubble());
        bubble.Initialize(ExpandedAmount, parentScrollRect);
    }
}
