using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan's chat: one item for each entry of the model, in its order, the newest at the bottom.</summary>
public sealed partial class GestionItemsChat : ScrollArea
{
    private readonly List<Abs_Chat_item> mesChats = [];
    private readonly Column emptyNotice = Placeholders.Empty(Texts.EmptyChat, onCream: false);

    public GestionItemsChat() : base(new Element("chat") { Height = 0 })
    {
        btnDescente = CreateJumpButton("scroll-down", rotation: -90, static () => RetourEnBas(secured: true)).CenteredOn(Align.BottomLeft, 72, 64);
        boutonGotoDon = CreateJumpButton("next-request", rotation: 90, GotoNextDemandeFruit).CenteredOn(Align.Top, 0, -64);
        View.Moved = () => Bubble.CloseInfobulle();
        View.Content.Add(Bubble);
        this.With(emptyNotice, btnDescente, boutonGotoDon).Add(new Refresher());
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<Abs_Chat_item> Items => mesChats;

    /// <summary>The one bubble, which goes from item to item.</summary>
    internal ProfileBubble Bubble { get; } = new();

    private static GestionItemsChat? instance => HomeClanSprite.instance?.Chat;

    /// <summary>Shows the model's entries. The list goes down to the latest only if the player has written it.</summary>
    public static void GenereChats()
    {
        instance?.CheckSiJaiDejaSinonCreation();
        if (ModelInfoClub.info_club_chat is [.., var last] && last.no_auteur == ModelJoueur.IDJoueur) RetourEnBas(secured: false);
    }

    public static void DesinitChat() => instance?.Remove(from: 0);

    /// <summary>The buttons of card requests depend on whether the player is a VIP.</summary>
    public static void MajItemsDemande()
    {
        foreach (var request in instance?.mesChats.OfType<Item_Chat_DemanderFruits>() ?? []) request.MajItem(Maj: true);
    }

    /// <summary>
    /// Items are matched to entries by their place alone: when that goes wrong, one entry shows twice, and all is built anew.
    /// </summary>
    internal void CheckSiJaiDejaSinonCreation()
    {
        var entries = ModelInfoClub.info_club_chat;
        foreach (var item in mesChats.FindAll(static item => item.isDestroyed)) Remove(item, delai: 0.1f);
        Remove(from: entries.Count);
        AddMissing(entries);
        if (mesChats.DistinctBy(static item => item.monChat.id_chat_event).Count() < mesChats.Count)
        {
            Remove(from: 0);
            AddMissing(entries);
        }

        CanScroll = entries.Count > 2;
        MonGestionPlacement();
    }

    private static Abs_Chat_item Item(ModelChatClub id) => id.type_message switch
    {
        TypeDeMessage.simple_texte => new Item_Chat_Message(id),
        TypeDeMessage.a_accepte or TypeDeMessage.demande_a_rejoindre or TypeDeMessage.a_refuse => new Item_Chat_DemandeARejoindre(id),
        TypeDeMessage.a_rejoint or TypeDeMessage.est_parti or TypeDeMessage.a_exclu => new Item_Chat_ChangementEtatJoueur(id),
        TypeDeMessage.demande_fruit => new Item_Chat_DemanderFruits(id),
        TypeDeMessage.demande_duel or TypeDeMessage.accepte_duel or TypeDeMessage.commence_duel or TypeDeMessage.resultat_duel
            or TypeDeMessage.partage_video => new Item_Chat_Duel(id),
        TypeDeMessage.a_ete_promu or TypeDeMessage.a_ete_retrograde => new Item_Chat_Message_Info(id),
        _ => throw new ArgumentOutOfRangeException(nameof(id), id.type_message, "The chat has no item for this kind."),
    };

    private void AddMissing(List<ModelChatClub> entries)
    {
        while (mesChats.Count < entries.Count)
        {
            var item = Item(entries[mesChats.Count]);
            mesChats.Add(item);
            View.Content.Add(item);
            item.AssocRef(this);
        }
    }

    private void Remove(int from)
    {
        while (mesChats.Count > from) Remove(mesChats[^1]);
        needsPlacing = true;
    }

    private void Remove(Abs_Chat_item item, float delai = 0)
    {
        mesChats.Remove(item);
        item.Destroy(delai);
    }

    private sealed class Refresher : Component<GestionItemsChat>
    {
        protected override void OnEnable()
        {
            Owner.CheckSiJaiDejaSinonCreation();

            // Those in sight are shown again at once, and write their age anew.
            foreach (var item in Owner.mesChats) item.IsInView = false;
        }
    }
}
