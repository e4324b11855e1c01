/*
 * Shows one decoration and switches it on or off. The checkmark doubles as the state that Toggle
 * reads, and Refresh sets it from what is really equipped. The owning panel therefore has to call
 * Refresh after building the item and after each change.
 */
namespace Brindlex.Social;

/// <summary>One owned decoration in the grid. A tap puts it on, and another takes it off.</summary>
public sealed class PlayerDecorationItem : ZButton
{
    readonly Box slot;
    readonly Node checkmark,
        newIndicator;

    public PlayerDecorationItem(Item item, Action changed)
    {
        Item = item;
        Name = item.Reference;
        Children =
        [
            slot = new Box { Skin = Kit.Slot },
            new DecorationIcon { Place = item.IsFrame ? Inset(5) : Fill(10, 6, 10, 8), Item = item },
            checkmark = new Mark { Place = FromRight(-10, -12, 44, 44), Active = false },
            newIndicator = new Badge(TranslationStore.GetTranslation("aesthetic_rewards.new"), Badge.Mint)
            {
                Place = FromRight(-4, -12, 64, 30),
                Align = TextAlign.Right,
                Active = PlayerDecorationHelper.Unseen(item),
            },
        ];
        // The order matters: Toggle changes the equipment first, and the callback then reads the
        // result.
        SetAction(Toggle + changed);
    }

    public Item Item { get; }

    public void Refresh(bool selected)
    {
        checkmark.Active = selected;
        slot.Skin = selected ? Kit.ChosenSlot : Kit.Slot;
        // Wearing a decoration removes its badge, and taking it off does not bring the badge back.
        if (selected)
            newIndicator.Active = false;
    }

    void Toggle()
    {
        if (checkmark.Active)
            PlayerDecorationHelper.Unequip(Item.IsTitle ? ItemType.Title : Item.Type);
        else
            PlayerDecorationHelper.Equip(Item);
    }
}
