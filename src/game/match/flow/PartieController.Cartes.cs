using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

// The order of the cards as it travels: a list for each player, the host's first.
public sealed partial class PartieController : ISyncable
{
    public void SerializeView(EndianBinaryWriter vers)
    {
        Ecrire(MesStacks.CreateListStacks());
        Ecrire(MesStacks.listeFruitsAdvSync((false, 0)));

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

        // Own plays on their way are not in it yet.
        if (MultiplayerEventsManager.GetPopFruitWaiting() == 0) MesStacks.Reorganisation(Lire());

        List<int> Lire()
        {
            de.ReadInt32();
            List<int> cartes = [];
            for (var reste = de.ReadInt32(); reste > 0; reste--) cartes.Add(de.ReadInt32());
            return cartes;
        }
    }
}
