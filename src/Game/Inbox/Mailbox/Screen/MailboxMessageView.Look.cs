/*
 * Builds the look of a mailbox row, 588 wide and 150 high. The constructor places all nodes at
 * fixed positions and keeps those that are needed later, for rewording the texts, wiring the
 * button and animating a claim. The skins are static and shared between rows. Sender chooses the
 * picture on the left, and Parcel adds the gift box, if the letter has one.
 */
namespace Brindlex.Inbox;

public sealed partial class MailboxMessageView
{
    /// <summary>
    /// Needs an entry for each LetterBand, because the constructor looks the band up without a
    /// fallback. A band without a skin would throw, and its letters would get no row.
    /// </summary>
    static readonly Dictionary<LetterBand, Skin> papers = new()
    {
        [LetterBand.Show] = Banded(Kit.Letter, 0xD0246A, 0xB0165A),
        [LetterBand.Club] = Banded(Kit.Letter, 0x1C7688, 0x13566E),
        [LetterBand.Friends] = Banded(Kit.Letter, 0x1E7A4C, 0x125636),
        [LetterBand.Ranks] = Banded(Kit.Letter, 0x7A48BC, 0x55308F),
        [LetterBand.Receipt] = Banded(TornReceipt(), 0x5E5272, 0x463A56),
    };
    static readonly Skin disc = new()
    {
        Fill = new(0x7A48A0, 0x3A1A55),
        Radius = Corners.Oval,
        Inner = Kit.Shadow(3, 5, .4f),
    };
    /// <summary>
    /// Has to stay below disc: static fields are initialised in the order they are written, and
    /// this one copies disc.
    /// </summary>
    static readonly Skin hostOnDisc = disc with
    {
        Layers = new(new Layer(Skin.Picture(HostFigure.PictureOf(HostMood.Happy)), -6, -2, 96, 104)),
    };

    public MailboxMessageView(MailboxLetter letter)
    {
        this.letter = letter;
        Place = TopCentre(0, 588, 150);
        Animates = false;
        // A prize or gift box needs room to the right of the body. The body starts at 110, so it
        // ends at 320 with an enclosure and at 420 without one, short of the button at 432 either
        // way.
        var enclosure = letter.Prize != null || letter.GiftBox != null;
        Children =
        [
            new Box { Skin = papers[letter.Band] },
            messageTitle = new ZText(letter.Title, 24, Kit.White, Face.Display)
            {
                Place = At(18, 0, 410, 42),
                Align = TextAlign.Left,
                Wrap = false,
                Tags = false,
            },
            new ZText(Timestamp(letter.Received), 15, Kit.White)
            {
                Place = FromRight(16, 0, 140, 42),
                Align = TextAlign.Right,
                Wrap = false,
            },
            new Node
            {
                Place = At(12, 50, 84, 84),
                IgnoresTouches = true,
                Children = Sender(letter),
            },
            messageBody = new ZText(letter.Body, 18, Kit.SoftInk)
            {
                Place = At(110, 48, enclosure ? 210 : 310, 88),
                Align = TextAlign.Left,
                LineHeight = 1.28f,
                Tags = false,
            },
            CurrencyIcon = new Picture(letter.Prize?.Icon)
            {
                Place = letter.Prize?.Amount == "" ? At(328, 52, 80, 80) : At(342, 50, 52, 52),
            },
            rewardAmount = new ExpandableText(new ZText("", 27, Kit.Ink, Face.Display) { Wrap = false })
            {
                // The amount, the prize icon, the gift box and the check mark share the centre
                // line x = 368: here 316 + 104 / 2, for the small icon 342 + 52 / 2, for the large
                // one 328 + 80 / 2. Moving one means moving all.
                Place = At(316, 102, 104, 34),
            },
            .. Parcel(letter.GiftBox),
            button = new ZButton(
                letter.Button.Pays ? Kit.Primary : Kit.Secondary,
                TranslationStore.GetTranslation(letter.Button.TextKey)
            )
            {
                Place = At(432, 66, 142, 56),
                Animates = false,
            },
            CheckmarkIcon = new Mark { Place = At(340, 60, 56, 56), Alpha = 0 },
        ];
        // Set after the children exist, since rewardAmount is assigned among them, and through
        // SetText so that the short and the full form are given together. Without a prize the text
        // is empty.
        rewardAmount.SetText(letter.Prize?.Amount ?? "", letter.Prize?.ExpandedAmount);
    }

    /// <summary>
    /// Lays a title bar across the top of the paper. It spans the row's 588, and its height of 42
    /// is that of the title and date boxes, so the three have to change together.
    /// </summary>
    static Skin Banded(Skin paper, Color top, Color bottom) =>
        paper with
        {
            Layers = new(
                new Layer(
                    new()
                    {
                        Fill = new(top, bottom),
                        Radius = Corners.Top(22),
                        Highlight = Kit.Shine(.3f, 2),
                    },
                    0,
                    0,
                    588,
                    42
                )
            ),
        };

    /// <summary>
    /// The outline runs down the right side to 142 and returns along the bottom in teeth. Each
    /// tooth goes 2 × 10.5 = 21 to the left, and 28 × 21 = 588, so the last one ends exactly at the
    /// left edge. A tooth is 8 deep and reaches 142 + 8 = 150, the height of the grid. A new width
    /// needs a new count.
    /// </summary>
    static Skin TornReceipt() =>
        new()
        {
            Fill = new(Kit.White, 0xF1ECF7),
            Outline =
                $"M22 0H566Q588 0 588 22V142{string.Concat(Enumerable.Repeat("l-10.5 8l-10.5 -8", 28))}V22Q0 0 22 0Z",
            Grid = (588, 150),
            Shadow = new(0, 6, 0, 0xB9AEC8),
        };

    /// <summary>
    /// The order of the cases decides: a crowned friend hides any icon, and the host appears only
    /// when both are null.
    /// </summary>
    static Node[] Sender(MailboxLetter letter) =>
        letter switch
        {
            { CrownedFriend: { } friend } =>
            [
                Portrait(friend),
                new Picture("crown") { Place = At(-12, -14, 44, 44), Rotation = 24 },
            ],
            { Icon: { } icon } => [new Box { Skin = disc }, new Picture(icon) { Place = Centre(62, 62) }],
            _ => [new Box { Skin = hostOnDisc }],
        };

    /// <summary>
    /// Gives no nodes for a letter without a box, so the spread in the constructor adds nothing.
    /// The lid ends at 54 + 42 = 96 and the base begins at 88, so the two overlap by 8 and leave no
    /// gap.
    /// </summary>
    static Node[] Parcel(string? giftBoxKey)
    {
        if (giftBoxKey == null)
            return [];
        var look = GiftBoxLook.For(giftBoxKey);
        return
        [
            new Picture(look.Base) { Place = At(333, 88, 70, 46) },
            new Picture(look.Lid) { Place = At(328, 54, 80, 42) },
        ];
    }
}
