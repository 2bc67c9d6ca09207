using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

// The order of the cards as it travels: a list for each player, the host's first.
public sealed partial class PartieController : ISyncable
{
    /// <summary>Takes over the order of this player's cards from the match.</summary>
    public static void SyncStackRead(IReadOnlyList<int> cards) => GestionnaireStacks.ReinitStacks(cards);

    /// <summary>Takes over the order of the opponent's cards; only a replay uses it.</summary>
    public static void SyncStackReadJ2(IReadOnlyList<int> cards) => MesStacks.listeFruitsSyncJ2(cards);

    public static List<int> SyncStackWrite() => MesStacks.CreateListStacks();

    public static List<int> SyncStackWriteAdv((bool OwnTeam, int Index) joueur) => GestionnaireStacks.CreateListStacksAdv(joueur);

    public void SerializeView(EndianBinaryWriter to)
    {
        Write(SyncStackWrite());
        Write(SyncStackWriteAdv((false, 0)));
        if (!ParamsPartie.IsPartieDouble) return;

        Write(SyncStackWriteAdv((true, ParamsPartie.NumPasCeJoueur)));
        Write(SyncStackWriteAdv((false, 1)));

        void Write(List<int> cards)
        {
            to.Write(sizeof(int) * (1 + cards.Count));
            to.Write(cards.Count);
            foreach (var card in cards) to.Write(card);
        }
    }

    public void DeserializeView(EndianBinaryReader from, double time)
    {
        // In a match of two against two the partners follow in the same order.
        var mySeat = (ParamsPartie.IsHote ? 0 : 1) + 2 * (ParamsPartie.IsPartieDouble ? ParamsPartie.NumCeJoueur : 0);
        for (var i = 0; i < mySeat; i++) Read();

        // While a card that was just played is unconfirmed, this list does not know of it.
        if (MultiplayerEventsManager.GetPopFruitWaiting() == 0) SyncStackRead(Read());

        List<int> Read()
        {
            from.ReadInt32();
            List<int> cards = [];
            for (var count = from.ReadInt32(); count > 0; count--) cards.Add(from.ReadInt32());
            return cards;
        }
    }
}
