-- A fight, simulated step by step: it decides everything that happens and tells a listener, who shows it. It knows neither
-- models nor screens, so it can run without them.
--
-- The listener has a function for each event:
--   WaveBegins(number, units)      these units come
--   Aims(unit, skill, targets)     the unit is about to begin a usual skill
--   Desists(unit)                  a special skill has come between, and the unit aims no more
--   Casts(unit, skill, targets)    the unit begins a skill
--   Flies(unit, skill, targets)    what the skill throws is on its way
--   Hits(unit, target, skill, hit) `hit` has kind ("damage", "heal", "shield"), amount, isCritical, number
--   Changes(unit)                  health, shield or anger are different now
--   Gains(unit, buff), Loses(unit, buff)
--   Ends(unit, skill, targets)     the skill is over
--   Dies(unit)
--   SpecialEnds()                  everybody else goes on
--   WaveEnds(number), Over(isWon)

local Dice = require "fight/sim/Dice"
local Skills = require "fight/sim/Skills"

local Fight = class()

local Own, Enemy = 1, 2
local PauseBetweenTurns = 0.05
local SecondsOfAim = 0.3 -- before a usual skill, so that one sees who acts on whom
local SecondsOfReturn = 0.3 -- until whoever struck a foe is home: no close-up shows them on their way
local SecondsOfNumbers = 0.5 -- after a blow: the close-up of a special skill would wipe them away unread
local SecondsOfText = 0.9 -- until a number has faded
local SecondsOfFall = 1 -- nobody comes or cheers while the last ones of a wave still lie there
local PauseBetweenWaves = 1.6
local CriticalChance, CriticalFactor = 0.15, 1.6
local LongestFight = 300 -- seconds; then the dark has won

-- What fills a unit's anger, of 1000, and what the player's units bring along: the first one most, each next one a step less.
local FirstAnger, AngerStep = 600, 150
local AngerOfAction, AngerOfHit, AngerOfKill = 260, 90, 200

--- `waves` is a list of lists of enemies.
function Fight:Init(seed, own, waves, listener)
  self.dice, self.own, self.waves, self.listener = Dice.New(seed), own, waves, listener
  self.time = 0 -- of the fight; rests while a special skill is cast
  self.shownTime = 0 -- goes on meanwhile
  self.wave, self.enemies = 0, {}
  self.plan = {} -- what is to come, each with its time and a function
  self.special = nil
  self.calmAt = 0 -- when nobody stands among foes or falls, and the player has seen what the last blow has done
  self.called = {} -- who casts the special skill next
  self.isOver = false
end

function Fight:Begin()
  -- The player shall not wait long for the first special skill, nor get all at once.
  for i, unit in ipairs(self.own) do unit:GainAnger(FirstAnger - (i - 1) * AngerStep) end
  self:NextWave()
end

--- Lets time pass. What falls due happens in its order.
function Fight:Step(seconds)
  self.shownTime = self.shownTime + seconds
  if self.isOver then
    self.time = self.time + seconds -- for those who are still on their way
    return
  end
  if self.special then
    self:Run(self.special.plan, self.shownTime)
    if self.special and #self.special.plan == 0 then self:EndSpecial() end
    return
  end
  self.time = self.time + seconds
  self:Run(self.plan, self.time)
  if self.time > LongestFight and not self.isOver then self:Finish(false) end
end

local function living(units)
  local alive = {}
  for _, unit in ipairs(units) do
    if unit:IsAlive() then table.insert(alive, unit) end
  end
  return alive
end

local function opponents(unit) return unit.side == Own and Enemy or Own end

--- Whether the unit could cast its special skill at once: not while another one is shown, right after a blow, before the next
--- wave has come, while anybody stands among foes or falls, who would be in the way of the close-up, or when the unit is held.
function Fight:IsFree(unit)
  return not self.special and self.time >= self.calmAt and not self.isBetweenWaves and not unit:IsHeld()
    and #self:Living(opponents(unit)) > 0
end

--- Casts the special skill of a unit while everybody else stands still: at once, or as soon as the unit can. False if it is
--- not ready.
function Fight:CastSpecial(unit)
  if self.isOver or not unit:IsReady() then return false end
  if not self:IsFree(unit) then
    if not unit.isCalled then table.insert(self.called, unit) end
    unit.isCalled = true
    self.listener:Changes(unit)
    return true
  end
  unit.anger, unit.isCalled = 0, false
  self.listener:Changes(unit)
  self.special = { unit = unit, plan = {} }
  local skill = Skills.SpecialOf(unit)
  self:Cast(unit, skill, self:TargetsOf(unit, skill), self.special.plan, self.shownTime)
  return true
end

function Fight:Living(side) return living(side == Own and self.own or self.enemies) end

-- Everything below is the fight's own business.

--- Lets the first one cast who was called and can; gives whether there was one.
function Fight:CastCalled()
  for place, unit in ipairs(self.called) do
    if self:IsFree(unit) then
      table.remove(self.called, place)
      return self:CastSpecial(unit) or self:CastCalled()
    end
  end
  return false
end

--- Whether a special skill waits only until what is going on has been seen. Further turns would put it off again and again.
function Fight:IsAwaited()
  for _, unit in ipairs(self.called) do
    if unit:IsReady() and not unit:IsHeld() then return true end
  end
  return false
end

local function at(plan, time, act)
  local place = #plan + 1
  while place > 1 and plan[place - 1].time > time do place = place - 1 end
  local event = { time = time, act = act }
  table.insert(plan, place, event)
  return event
end

--- Lets an event happen now, before all others, if it has not happened yet.
local function hurry(plan, event)
  for place, planned in ipairs(plan) do
    if planned == event then
      event.time = 0
      return table.insert(plan, 1, table.remove(plan, place))
    end
  end
end

function Fight:Run(plan, time)
  while plan[1] and plan[1].time <= time and not self.isOver do table.remove(plan, 1).act() end
end

function Fight:NextWave()
  self.wave = self.wave + 1
  self.enemies = self.waves[self.wave]
  self.isBetweenWaves = true
  self.listener:WaveBegins(self.wave, self.wave == 1 and { self.own, self.enemies } or { self.enemies })
  at(self.plan, self.time + PauseBetweenWaves, function()
    self.isBetweenWaves = false
    self.order = {}
    if not self:IsDecided() then self:NextTurn() end -- the last hero may have burnt to death meanwhile
  end)
end

--- The units take turns, the sides in alternation, whoever has waited longest first.
function Fight:NextTurn()
  if self:CastCalled() or self:IsAwaited() then return self:AfterTurn(self.time + PauseBetweenTurns) end
  self.side = self.side == Own and Enemy or Own
  local unit
  for _, candidate in ipairs(self:Living(self.side)) do
    if not unit or (self.order[candidate] or 0) < (self.order[unit] or 0) then unit = candidate end
  end
  if not unit then return self:AfterTurn(self.time + PauseBetweenTurns) end
  self.order[unit] = self.time
  if unit:IsHeld() then
    self:Struggle(unit)
    return self:AfterTurn(self.time + PauseBetweenTurns)
  end
  -- The dark casts its special skills by itself.
  if unit.side == Enemy and unit:IsReady() then
    at(self.plan, self.time + SecondsOfReturn, function()
      self:CastSpecial(unit)
      self:AfterTurn(self.time + PauseBetweenTurns)
    end)
    return
  end
  local skill = Skills.UsualOf(unit)
  local targets = self:TargetsOf(unit, skill)
  self.listener:Aims(unit, skill, targets)
  -- Nobody carries the number of a blow along to a foe.
  local moment = math.max(self.time + SecondsOfAim, skill.isClose and unit.hitAt and unit.hitAt + SecondsOfText or 0)
  at(self.plan, moment, function() self:Act(unit, skill, targets) end)
end

--- Casts a usual skill. A special one may have come between: it can have struck whoever aims, or whom they aim at.
function Fight:Act(unit, skill, targets)
  targets = living(targets)
  if not unit:IsAlive() or unit:IsHeld() or #targets == 0 then
    self.listener:Desists(unit)
    return self:AfterTurn(self.time)
  end
  if skill.isClose then self:PutOff(skill.length + SecondsOfReturn) end
  self.turn = { unit = unit, targets = targets, ends = self:Cast(unit, skill, targets, self.plan, self.time) }
  unit:GainAnger(AngerOfAction)
  self.listener:Changes(unit)
  self:AfterTurn(self.time + skill.length + PauseBetweenTurns)
end

--- No special skill begins for some seconds. Who is called meanwhile casts it afterwards.
function Fight:PutOff(seconds)
  local time = self.time + seconds
  self.calmAt = math.max(self.calmAt, time)
  at(self.plan, time, function() self:CastCalled() end)
end

function Fight:AfterTurn(time)
  self.turnEnd = at(self.plan, time, function()
    self.turnEnd, self.turn = nil, nil
    if not self:IsDecided() then self:NextTurn() end
  end)
end

--- Nobody waits for the end of a turn when a special skill has struck down a side in its middle, or whoever acts, or all whom
--- they act on.
function Fight:CutTurnShort()
  local turn = self.turn
  local isVain = turn and (not turn.unit:IsAlive() or #living(turn.targets) == 0)
  if not isVain and #self:Living(Own) > 0 and #self:Living(Enemy) > 0 then return end
  hurry(self.plan, self.turnEnd)
  if isVain then hurry(self.plan, turn.ends) end
end

--- Gives the event that ends it.
function Fight:Cast(unit, skill, targets, plan, now)
  self.listener:Casts(unit, skill, targets)
  if skill.flight then
    at(plan, now + skill.hits[1] - skill.flight, function()
      local aimed = living(targets)
      if not unit:IsAlive() or #aimed == 0 then return end
      if not skill.isSpecial then self:PutOff(skill.flight + SecondsOfNumbers) end
      self.listener:Flies(unit, skill, aimed)
    end)
  end
  for number, moment in ipairs(skill.hits) do
    at(plan, now + moment, function()
      local struck = living(targets)
      if not unit:IsAlive() or #struck == 0 then return end
      if skill.scatters then struck = { self.dice:Pick(struck) } end
      if not skill.isSpecial then self:PutOff(SecondsOfNumbers) end
      for _, target in ipairs(struck) do self:Hit(unit, target, skill, number) end
    end)
  end
  return at(plan, now + skill.length, function() self.listener:Ends(unit, skill, targets) end)
end

function Fight:TargetsOf(unit, skill)
  local candidates = self:Living(skill.isKind and unit.side or opponents(unit))
  if skill.aims == "all" then return candidates end
  if skill.aims == "weakest" then
    table.sort(candidates, function(a, b)
      local first, second = a.hp / a.hpMax, b.hp / b.hpMax
      return first < second or first == second and a.id < b.id
    end)
    return { candidates[1] }
  end
  return { self.dice:Pick(candidates) }
end

function Fight:Hit(unit, target, skill, number)
  local hit = { kind = skill.gives or "damage", number = number, isCritical = self.dice:Throw() < CriticalChance }
  local force = unit.attack * skill.power * self.dice:Between(0.9, 1.1) * (hit.isCritical and CriticalFactor or 1)
  if hit.kind == "heal" then
    hit.amount = target:Heal(math.floor(force))
  elseif hit.kind == "shield" then
    hit.amount = math.floor(force)
    target.shield = math.max(target.shield, hit.amount)
  else
    hit.amount = math.max(1, math.floor(force - target.defence * 0.4))
    target:Suffer(hit.amount)
    target:GainAnger(AngerOfHit)
    target.hitAt = self.time
  end
  self.listener:Hits(unit, target, skill, hit)
  self.listener:Changes(target)
  if not target:IsAlive() then return self:Die(target, unit) end
  if skill.buff and number == #skill.hits then self:Gain(target, skill.buff) end
end

function Fight:Gain(unit, buff)
  if unit.buffs[buff.name] then return end
  unit.buffs[buff.name] = buff
  self.listener:Gains(unit, buff)
  -- A special skill may be running; its plan ends before the buff does.
  for second = 1, buff.seconds do
    at(self.plan, self.time + second, function()
      if unit.buffs[buff.name] ~= buff or not unit:IsAlive() then return end
      if buff.burns then self:Burn(unit, buff) end
      if second == buff.seconds then self:Lose(unit, buff.name) end
    end)
  end
end

function Fight:Burn(unit, buff)
  local amount = math.floor(unit.hpMax * buff.burns)
  unit:Suffer(amount)
  self.listener:Hits(unit, unit, buff, { kind = "damage", amount = amount, isCritical = false, number = 1 })
  self.listener:Changes(unit)
  if not unit:IsAlive() then self:Die(unit) end
end

--- Whoever has missed a turn breaks free, but not from another shape.
function Fight:Struggle(unit)
  for _, name in ipairs { "frozen", "caught" } do self:Lose(unit, name) end
end

function Fight:Lose(unit, name)
  local buff = unit.buffs[name]
  if not buff then return end
  unit.buffs[name] = nil
  self.listener:Loses(unit, buff)
end

--- Takes everything off a unit.
function Fight:Free(unit)
  for name in pairs(unit.buffs) do self:Lose(unit, name) end
end

function Fight:Die(unit, killer)
  self:Free(unit)
  if killer then
    killer:GainAnger(AngerOfKill)
    self.listener:Changes(killer)
  end
  self.listener:Dies(unit)
  if not self.special then self:PutOff(SecondsOfFall) end -- one sees them fall
end

function Fight:EndSpecial()
  self.special = nil
  self.listener:SpecialEnds()
  self:CutTurnShort()
  self:PutOff(SecondsOfNumbers) -- the stage would flash between two special skills
end

--- Whether a side has fallen; if so, the next wave or the end follows.
function Fight:IsDecided()
  if #self:Living(Own) == 0 then
    self:Finish(false)
    return true
  end
  if #self:Living(Enemy) > 0 then return false end
  self.listener:WaveEnds(self.wave)
  self.isBetweenWaves = true
  local isWon = self.wave == #self.waves
  if isWon then self:FreeAll() end -- nobody burns to death after the victory
  at(self.plan, self.time + SecondsOfFall, function()
    if isWon then self:Finish(true) else self:NextWave() end
  end)
  return true
end

function Fight:FreeAll()
  for _, units in ipairs { self.own, self.enemies } do
    for _, unit in ipairs(units) do self:Free(unit) end
  end
end

function Fight:Finish(isWon)
  self:FreeAll()
  self.isOver = true
  self.listener:Over(isWon)
end

return Fight
