/*
 * Creates the hero's pets, starts them through InitPet and removes them again. Equipped and camp
 * pets arrive through delayed callbacks and stay until Destroy. The second pet has a single slot
 * and countdown, while each support tank carries its own. Both countdowns run only through Update,
 * which has to be called with the time that has passed.
 */
namespace Grimlet.Game;

/// <summary>The hero's pets in one fight: those it brings, a timed second pet, and the support tanks of the player skill.</summary>
public sealed class FightPetMgr(Player player)
{
    private const string PetFolder = "Prefabs/Pet/";
    private const float ArrivalGap = 0.1f;
    private const float BlinkTime = 3;
    private const int HardPassPetCount = 6;

    private readonly List<Node> m_AllEquipedPet = [];
    private readonly List<PlayerSkillPet> m_PlayerSkillPetList = [];

    private Node? m_SecondPetGo;
    private float m_SecondPetTimeLeft;
    private int m_Guid = GameConstVal.PetStartGuid;

    private static IEnumerable<ItemItem> UnlockedPets => Tables.ItemTypeMapData[ItemTypeConstVal.PET].Where(Weapons.GetWeaponOpenState);

    /// <summary>Brings the equipped pets, one after another.</summary>
    public void ChangePet()
    {
        // Empty names take no place in the queue, so the pets come after 0.1 s, 0.2 s and so on.
        // Pets already present are not removed.
        int place = 0;
        foreach (string name in Weapons.GetCurEquipPet().Where(name => !string.IsNullOrEmpty(name)))
            DelayCallBack.On(player.Node, ++place * ArrivalGap, () => InitPet(CreateEquipedPet(name)), ignoreSceneTimeScale: true);
    }

    /// <summary>Brings every unlocked pet, one a frame.</summary>
    public void GenerateAllPet()
    {
        int index = 1;
        foreach (var pet in UnlockedPets)
            GenerateCampPet(pet, index++);
    }

    /// <summary>Brings the equipped pets, and the best of the others to make six.</summary>
    public void GenerateTopSixPet()
    {
        var ranked = UnlockedPets
            .OrderByDescending(pet => pet.qualevel)
            .ThenByDescending(pet => Weapons.GetWeaponLevel(pet.name))
            .ThenByDescending(pet => pet.id)
            .ToLookup(pet => Weapons.IsEquipedPet(pet.name));
        // Two equipped pets leave room for four others. With six equipped the difference is 0, but
        // Max still admits one, which makes seven.
        int others = Math.Max(1, HardPassPetCount - ranked[true].Count());
        int index = 0;
        foreach (var pet in ranked[true].Concat(ranked[false].Take(others)))
            GenerateCampPet(pet, index++);
    }

    /// <summary>Brings a pet <paramref name="index"/> frames from now, if it is unlocked.</summary>
    public bool GenerateCampPet(ItemItem itemConfig, int index)
    {
        // True means only that the pet is scheduled; its node does not exist until the callback
        // runs.
        if (!Weapons.GetWeaponOpenState(itemConfig))
            return false;

        player.Node.Add<DelayFrameCallBack>()
            .SetAction(() => InitPet(CreateEquipedPet(itemConfig.name)), index, ignoreSceneTimeScale: true);
        return true;
    }

    /// <summary>
    /// Registers the pet for Destroy but does not start it; the callbacks here pass the result to
    /// InitPet.
    /// </summary>
    public Node CreateEquipedPet(string petName)
    {
        var pet = CreatePet(petName);
        m_AllEquipedPet.Add(pet);
        return pet;
    }

    /// <summary>Brings a pet for a while, in place of the last one brought this way.</summary>
    public Node ChangeSecondPet(string petName, float keepTime)
    {
        // The old pet has to go first, since the slot holds one node and would lose track of it. A
        // stay of 10 s sets the blink to start at 7.
        ResetSecondPet();
        m_SecondPetTimeLeft = keepTime;
        m_SecondPetGo = CreatePet(petName);
        m_SecondPetGo.GetOrAdd<BlinkTools>().SetStartTime(keepTime - BlinkTime);
        return InitPet(m_SecondPetGo);
    }

    public void ResetSecondPet()
    {
        m_SecondPetGo?.Destroy();
        m_SecondPetGo = null;
    }

    public Node ChangePlayerSkillPet(string petName, float keepTime)
    {
        var pet = CreatePet(petName);
        m_PlayerSkillPetList.Add(new PlayerSkillPet(pet) { TimeLeft = keepTime });
        return InitPet(pet);
    }

    public int GetPlayerSkillPetCount() => m_PlayerSkillPetList.Count;

    public void Update(float dt)
    {
        // This runs on below zero when there is no second pet; ResetSecondPet then does nothing.
        m_SecondPetTimeLeft -= dt;
        if (m_SecondPetTimeLeft <= 0)
            ResetSecondPet();

        // Going backwards lets RemoveAt shift only entries that have already been visited.
        for (int i = m_PlayerSkillPetList.Count - 1; i >= 0; i--)
        {
            var tank = m_PlayerSkillPetList[i];
            tank.TimeLeft -= dt;
            if (tank.TimeLeft >= 0)
                continue;

            m_PlayerSkillPetList.RemoveAt(i);
            Dismiss(tank.Node);
        }
    }

    /// <summary>
    /// Tanks are destroyed directly here, without the end effect that Dismiss plays.
    /// </summary>
    public void Destroy()
    {
        ResetSecondPet();
        m_AllEquipedPet.ForEach(pet => pet.Destroy());
        m_AllEquipedPet.Clear();
        m_PlayerSkillPetList.ForEach(tank => tank.Node.Destroy());
        m_PlayerSkillPetList.Clear();
    }

    private static Node CreatePet(string petName) => Global.gApp.gResMgr.InstantiateObj(PetFolder + petName, Global.gApp.gRoleNode);

    private static void Dismiss(Node tank)
    {
        // The tank may have been destroyed before its time was up; then there is no position to
        // play the effect at.
        if (!tank.IsAlive())
            return;

        Global.gApp.gResMgr.InstantiateObj(EffectConfig.PlayerSkillTankEnd).Position = tank.Position.WithZ(0);
        tank.Destroy();
    }

    private Node InitPet(Node pet)
    {
        // The number rises before use, so the first pet gets PetStartGuid + 1 and none is given
        // twice by this manager. A node without a BasePet uses up no number, as the argument is
        // then not evaluated.
        pet.Get<BasePet>()?.Init(player.Node, ++m_Guid);
        return pet;
    }

    /// <summary>A support tank and the seconds it has left.</summary>
    private sealed record PlayerSkillPet(Node Node)
    {
        /// <summary>
        /// Settable because Update counts it down in place on the list's own entry.
        /// </summary>
        public float TimeLeft { get; set; }
    }
}
