using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

// The order of the cards as it travels: a list for each player, the host's first.
public sealed partial class PartieController : ISyncable
{
    /// <summary>The match tells the order of this player's cards.</summary>
    public static void SyncStackRead(IReadOnlyList<int> cartes) => GestionnaireStacks.ReinitStacks(cartes);

    /// <summary>A replay tells that of the opponent's too.</summary>
    public static void SyncStackReadJ2(IReadOnlyList<int> cartes) => MesStacks.listeFruitsSyncJ2(cartes);

    public static List<int> SyncStackWrite() => MesStacks.CreateListStacks();

    public static List<int> SyncStackWriteAdv((bool OwnTeam, int Index) joueur) => GestionnaireStacks.CreateListStacksAdv(joueur);

    public void SerializeView(EndianBinaryWriter vers)
    {
        Ecrire(SyncStackWrite());
        Ecrire(SyncStackWriteAdv((false, 0)));
        if (!ParamsPartie.IsPartieDouble) return;

        Ecrire(SyncStackWriteAdv((true, ParamsPartie.NumPasCeJoueur)));
        Ecrire(SyncStackWriteAdv((false, 1)));

        void Ecrire(List<int> cartes)
        {
            vers.Write(sizeof(int) * (1 + cartes.Count));
            vers.Write(cartes.Count);
            foreach (var carte in cartes) vers.Write(carte);
        }
    }

    public void DeserializeView(EndianBinaryReader de, double time)
    {
        // In a match of two against two the partners follow in the same order.
        var moi = (ParamsPartie.IsHote ? 0 : 1) + 2 * (ParamsPartie.IsPartieDouble ? ParamsPartie.NumCeJoueur : 0);
        for (var i = 0; i < moi; i++) Lire();

        // While a card that was just played is unconfirmed, this list does not know of it.
        if (MultiplayerEventsManager.GetPopFruitWaiting() == 0) SyncStackRead(Lire());

        List<int> Lire()
        {
            de.ReadInt32();
            List<int> cartes = [];
            for (var reste = de.ReadInt32(); reste > 0; reste--) cartes.Add(de.ReadInt32());
            return cartes;
        }
    }
}
