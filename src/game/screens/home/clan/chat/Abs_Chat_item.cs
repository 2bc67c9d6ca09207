using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>
/// An item of the clan's chat. It shows an entry of the model and follows its changes, pops in and shrinks away, and may carry the marker
/// of new messages.
/// </summary>
public abstract class Abs_Chat_item : Element
{
    /// <summary>The <see cref="size"/> of an item that stays in the list, but takes no room.</summary>
    public const float NoRoom = 0.02f;

    private const float SizeNewMsg = 72;
    private const int justNow = 60;

    private GestionItemsChat? list;
    private Element? ParentNewMsg;
    private bool isGone;

    /// <param name="fond">The picture that it lies on.</param>
    protected Abs_Chat_item(ModelChatClub monChat, string fond, float width = Theme.PageWidth) : base("item")
    {
        this.monChat = monChat;
        FondItem = Frames.Create(fond, width, 0);
        FondItem.Scale = default;
        Active = false;
        Width = Theme.PageWidth;
        this.At(Align.Bottom).With(FondItem).Pivot = Align.Top;
    }

    public ModelChatClub monChat { get; }

    /// <summary>From the bottom of the list to its upper edge.</summary>
    public float posy { get; private set; }

    /// <summary>The item is on its way out of the list.</summary>
    public bool isDestroyed { get; protected set; }

    public bool isNewMessage => ParentNewMsg is { Active: true };

    /// <summary>The height that it takes in the list; 0 once it has shrunk away.</summary>
    public virtual float size => isGone ? 0 : Height + (isNewMessage ? SizeNewMsg : 0);

    /// <summary>Out of sight it is neither updated nor drawn; back in sight it tells its age anew.</summary>
    internal bool IsInView
    {
        set
        {
            if (value == Active) return;

            Active = value;
            if (value) WriteDate();
        }
    }

    /// <summary>All that is seen of it; this is what pops.</summary>
    protected Image FondItem { get; }

    protected bool IsMine => monChat.no_auteur == ModelJoueur.IDJoueur;

    protected string Author => TextPresets.WithoutTags(monChat.nom_auteur);

    protected string OtherPlayer => TextPresets.WithoutTags(monChat.nom_lecteur);

    /// <summary>"12min ago"; empty during the first minute.</summary>
    protected string Age => ModelPrincipal.GetTempsPasseFrom(monChat.heure_message) is > justNow and var seconds
        ? Texts.Ago.With("temps", Texte.ToCoCTimeNoSec(seconds))
        : "";

    /// <summary>Shows its entry as it is now.</summary>
    /// <param name="Maj">The list is to place its items again.</param>
    public void MajItem(bool Maj)
    {
        if (IsDestroyed) return;

        Write();
        WriteDate();
        if (Maj) GestionItemsChat.ResizeScroller();
    }

    public virtual void DestroyMe()
    {
        isDestroyed = true;
        FondItem.KillTweens();
        FondItem.ScaleTo(0, 0.25f, Ease.InBack);
        After(0.235f, () =>
        {
            isGone = true;
            GestionItemsChat.ResizeScroller();
        });
    }

    internal static void ShowProfile(int playerId) => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = playerId });

    internal void AssocRef(GestionItemsChat chat)
    {
        list = chat;
        Add(new Listener(monChat.OnChange, () => MajItem(Maj: true)));
        Add(new Listener(monChat.OnDelete, DestroyMe));
        MajItem(Maj: false);
        GenerateItem();
    }

    /// <summary>Moves the item to its place in the list. A new one is there at once; the others slide.</summary>
    internal void PlaceAt(float y)
    {
        if (y == posy) return;

        this.KillTweens();
        if (posy == 0) Y = y;
        else this.MoveYTo(y, 0.15f);
        posy = y;
    }

    /// <summary>Shows the marker below which the new messages begin.</summary>
    internal void AfficheNewMsg()
    {
        if (ParentNewMsg is null) Add(ParentNewMsg = CreateMarker());
        ParentNewMsg.Active = true;
    }

    internal void CacheNewMessage() => ParentNewMsg?.Active = false;

    /// <summary>Writes its entry, and gives itself the <see cref="Element.Height"/> for it.</summary>
    protected abstract void Write();

    /// <summary>Writes its <see cref="Age"/>.</summary>
    protected abstract void WriteDate();

    protected virtual void GenerateItem() => Emerge();

    protected Motion Emerge()
    {
        FondItem.KillTweens();
        return FondItem.ScaleTo(1, 0.45f, Ease.OutBackBy(1.25f));
    }

    protected void SetHeight(float height) => Height = FondItem.Height = height;

    /// <summary>A click on it offers a player's profile.</summary>
    protected void OfferProfile(Func<(int Number, string? Name)> player) =>
        FondItem.Add(new ClickArea(() => list?.Bubble.CallInfobulle(this, player().Number, player().Name)));

    private static Element CreateMarker()
    {
        var label = TextPlate.Red(Texts.NewMessages);
        var lineWidth = (Theme.PageWidth - label.Width) / 2 - 24;
        return Arrange.Zone(Theme.PageWidth, label.Height).At(Align.Bottom, 0, -SizeNewMsg).With(
            new Image { Tint = Palette.Red }.OfSize(lineWidth, 5).At(Align.Left),
            new Image { Tint = Palette.Red }.OfSize(lineWidth, 5).At(Align.Right),
            label);
    }
}
